import { card } from '../data/pictures';
import { ok, RawReply, type Routes } from '../http';

const RATE = 8000;
const HEADER = 44;
const NOTE = 0.3;

/** A short tune of its own for each track: bell-like notes of one scale, as a plain sound file. */
function tune(seed: number): Buffer {
  const scale = [262, 294, 330, 392, 440, 523];
  const notes = Array.from({ length: 40 }, (_, i) => scale[(i * seed + Math.floor(i / 4)) % scale.length]);
  const length = Math.floor(RATE * NOTE);
  const file = Buffer.alloc(HEADER + notes.length * length, 128);
  file.write('RIFF', 0);
  file.writeUInt32LE(file.length - 8, 4);
  file.write('WAVEfmt ', 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE, 28);
  file.writeUInt16LE(1, 32);
  file.writeUInt16LE(8, 34);
  file.write('data', 36);
  file.writeUInt32LE(file.length - HEADER, 40);
  notes.forEach((pitch, at) => {
    for (let i = 0; i < length; i++) {
      const fading = 60 * (1 - i / length);
      file[HEADER + at * length + i] = 128 + Math.round(fading * Math.sin((2 * Math.PI * pitch * i) / RATE));
    }
  });
  return file;
}

const tracks = [
  ['Phố Lên Đèn', 'Ánh Sao', '🌃', '#6C3FC5'],
  ['Mưa Trên Mái Hiên', 'Hạ Vy', '🌧️', '#1F8FD6'],
  ['Chuyến Xe Cuối Tuần', 'Nhóm Gió', '🚌', '#D9622B'],
  ['Nắng Giòn', 'Bảo Nam', '☀️', '#F29F05'],
  ['Gửi Người Hàng Xóm', 'Thuỳ Dương', '💌', '#E31D93'],
  ['Đêm Không Ngủ', 'Khoa Lê', '🌙', '#24308F'],
  ['Cà Phê Vỉa Hè', 'Hạ Vy', '☕', '#8A5A2B'],
].map(([name, artistName, sign, colour], i) => ({
  key: `track${i + 1}`,
  name,
  artistName,
  duration: 12,
  image: card(sign, colour),
  streamURL: [{ type: '128', stream: `api://music/${i + 1}.wav` }],
}));

/** Charts of the music service. */
export const routes: Routes = {
  'POST /api/others/nct/playlist/charts': () =>
    ok([
      { name: 'Nhạc Việt', items: tracks.slice(0, 4) },
      { name: 'Nghe nhiều tuần này', items: tracks.slice(4) },
    ]),
  'GET /music/:file': ({ params }) => {
    const number = parseInt(params.file, 10);
    return tracks[number - 1]
      ? new RawReply(200, tune(number), { 'content-type': 'audio/wav', 'cache-control': 'max-age=3600' })
      : new RawReply(404, '');
  },
};
