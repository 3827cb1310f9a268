import { people } from '../data/people';
import { openSession } from '../sessions';
import type { World } from '../world';

const STYLE = `body{font:15px system-ui;margin:0 auto;max-width:420px;padding:20px;color:#10186B;background:#F1F4FF;text-align:center}
h1{font-size:20px}video,canvas{width:100%;border-radius:20px;background:#10186B;aspect-ratio:4/3;object-fit:cover}canvas{width:120px;border-radius:14px;margin-top:10px}
button{font:inherit;border:0;border-radius:22px;padding:11px 18px;margin:6px 3px;background:#2465FD;color:#fff;cursor:pointer}button.no{background:#D91E4A}button[hidden]{display:none}p{min-height:22px}`;

/** A camera and a microphone of nobody: a small planet that bounces, and a soft tone. */
const MEDIA = `const canvas=document.querySelector('canvas');canvas.width=640;canvas.height=480;const pen=canvas.getContext('2d');let turn=0;
setInterval(()=>{turn+=.06;const y=250+Math.sin(turn*2)*26,x=320+Math.sin(turn)*60;pen.fillStyle=SKY;pen.fillRect(0,0,640,480);
pen.strokeStyle='#FFFFFF';pen.lineWidth=16;pen.beginPath();pen.ellipse(x,y+30,190,46,-.2,0,Math.PI*2);pen.stroke();
pen.fillStyle=BALL;pen.beginPath();pen.arc(x,y,112,0,Math.PI*2);pen.fill();pen.fillStyle='#2C1148';
for(const s of [-1,1]){pen.beginPath();pen.arc(x+s*40+Math.sin(turn)*8,y-14,13,0,Math.PI*2);pen.fill()}
pen.strokeStyle='#2C1148';pen.lineWidth=8;pen.beginPath();pen.arc(x,y+14,34,.3,Math.PI-.3);pen.stroke()},50);
let own;function media(){if(own)return own;own=canvas.captureStream(20);const sound=new AudioContext(),tone=sound.createOscillator(),soft=sound.createGain(),out=sound.createMediaStreamDestination();
tone.frequency.value=330;soft.gain.value=.04;tone.connect(soft).connect(out);tone.start();own.addTrack(out.stream.getAudioTracks()[0]);return own}
const say=(text)=>{document.querySelector('p').textContent=text};const show=(...ids)=>{for(const one of document.querySelectorAll('button'))one.hidden=!ids.includes(one.id)};
const screen=document.querySelector('video');
function connect(reach){const line=new RTCPeerConnection();for(const track of media().getTracks())line.addTrack(track,own);line.ontrack=({streams})=>{screen.srcObject=streams[0]};line.onicecandidate=({candidate})=>{if(candidate)reach(candidate.toJSON())};return line}`;

const page = (title: string, buttons: string, script: string, colours: [sky: string, ball: string]) =>
  `<!doctype html><html lang="vi"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title><style>${STYLE}</style>
<h1>${title}</h1><video autoplay playsinline aria-label="Người kia"></video><p role="status"></p><div>${buttons}</div><canvas></canvas>
<script>const SKY='${colours[0]}',BALL='${colours[1]}';${MEDIA}
${script}</script></html>`;

/** Bảo Ngọc, whom nobody can log in as: she rings, answers, declines and hangs up on this page. */
export function friendPage(world: World, chat: string, me = '100303') {
  const person = people.find(({ id }) => id === me) ?? people[0];
  const session = openSession(world, person.id);
  // Whoever plays the app is the one who logged in last.
  world.sessions.unshift(world.sessions.pop()!);
  const callees = world.subscribers
    .map(
      ({ userId, nickname }) =>
        `<button id="v${userId}" onclick="call('${userId}','VIDEO')">Gọi video ${nickname}</button><button id="a${userId}" onclick="call('${userId}','AUDIO')">Gọi điện ${nickname}</button>`,
    )
    .join('');
  const idle = JSON.stringify(world.subscribers.flatMap(({ userId }) => [`v${userId}`, `a${userId}`]));
  return page(
    `Điện thoại của ${person.nickname || person.fullname}`,
    `${callees}<button id="take" onclick="take()">Trả lời</button><button id="reject" class="no" onclick="leave('reject')">Từ chối</button><button id="cancel" class="no" onclick="leave('cancel')">Thôi gọi</button><button id="hangup" class="no" onclick="leave('hangup')">Gác máy</button>`,
    `let socket,line,id,offer,held=[],talks=false;
const send=(frame)=>socket.send(JSON.stringify(frame));
const rest=(text='Đang rảnh')=>{line?.close();line=null;id=offer=undefined;held=[];talks=false;screen.srcObject=null;say(text);show(...${idle})};
const reach=(candidate)=>{const frame={command:'candidate',callId:id,candidate:JSON.stringify(candidate)};if(talks)send(frame);else held.push(frame)};
const talk=()=>{talks=true;for(const frame of held.splice(0))send({...frame,callId:id});say('Đang nói chuyện');show('hangup')};
function call(toId,type){line=connect(reach);send({command:'call',toId,type,uuid:crypto.randomUUID()});say('Đang gọi');show()}
async function take(){line=connect(reach);await line.setRemoteDescription(JSON.parse(offer));await line.setLocalDescription(await line.createAnswer());send({command:'answer',callId:id,answer:JSON.stringify(line.localDescription)});talk()}
function leave(command){send({command,callId:id});rest()}
const heard={
async call({result,callId}){if(result!=='success')return rest('Không gọi được');id=callId;await line.setLocalDescription(await line.createOffer());send({command:'offer',callId,offer:JSON.stringify(line.localDescription)});show('cancel')},
onRinging(){say('Đang đổ chuông')},
async onAnswer({answer}){await line.setRemoteDescription(JSON.parse(answer));talk()},
onCall({callId,callerName}){if(id)return send({command:'reject',callId});id=callId;say(callerName+' đang gọi');send({command:'ringing',callId})},
ringing(frame){if(frame.result!=='success')return rest();offer=frame.offer;show('take','reject')},
candidate({callId,candidate}){if(callId===id)line?.addIceCandidate(JSON.parse(candidate))},
onReject:()=>rest('Bị từ chối'),onCancel:()=>rest('Người gọi đã thôi'),onHangup:()=>rest('Bên kia đã gác máy'),onNoAnswer:()=>rest('Không ai trả lời')};
(function open(){socket=new WebSocket('ws://${chat}/ws');socket.onopen=()=>{send({command:'login',apiSecret:'${session.apiSecret}',userId:'${person.id}',deviceId:'page'});rest()};
socket.onmessage=({data})=>{const frame=JSON.parse(data);heard[frame.command]?.(frame)};socket.onclose=()=>{say('Mất kết nối');setTimeout(open,2000)}})();`,
    ['#6A35B8', '#FF8AD6'],
  );
}

/** The agent, who takes the next call and says whether the SIM's owner has been seen. */
export const agentPage = (api: string) =>
  page(
    'Tổng đài xác minh',
    `<button id="take" onclick="take()">Nhận cuộc gọi</button><button id="yes" onclick="judge('yes')">Đúng chủ SIM</button><button id="no" class="no" onclick="judge('no')">Không phải chủ SIM</button>`,
    `let call,line,watch;const taken=new Set();
const room=(write)=>fetch('http://${api}/phone/rooms/rooms/'+call.room,{method:'POST',headers:{'content-type':'application/json'},body:JSON.stringify(write)});
const rest=()=>{watch?.close();line?.close();line=call=undefined;screen.srcObject=null;say('Chưa có ai gọi');show()};
rest();
setInterval(async()=>{const calls=await (await fetch('/agent-calls')).json();if(line)return;call=calls.filter((one)=>!taken.has(one.id)).at(-1);if(call){say('Thuê bao '+call.phone+' đang chờ');show('take')}else{say('Chưa có ai gọi');show()}},500);
function take(){taken.add(call.id);let known=0;line=connect((item)=>room({list:'calleeCandidates',item}));const mine=line;
mine.onconnectionstatechange=()=>{if(mine===line&&['disconnected','failed','closed'].includes(mine.connectionState))say('Người gọi đã rời đi')};
watch=new EventSource('http://${api}/phone/rooms/rooms/'+call.room);let begun=false;
watch.onmessage=async({data})=>{const {document,lists}=JSON.parse(data);if(!document?.offer)return;
if(!begun){begun=true;await mine.setRemoteDescription(document.offer);await mine.setLocalDescription(await mine.createAnswer());await room({document:{answer:mine.localDescription}})}
if(!mine.remoteDescription)return;const all=lists.callerCandidates??[];for(const one of all.slice(known))mine.addIceCandidate(one);known=all.length};
say('Đang nói chuyện với '+call.phone);show('yes','no')}
async function judge(verdict){await fetch('/send',{method:'POST',body:JSON.stringify({kind:'agent',data:{id:call.id,verdict}})});rest()}`,
    ['#E31D93', '#FFBB4D'],
  );
