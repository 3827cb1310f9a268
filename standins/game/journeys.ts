import { now } from '../clock';
import type { World } from '../world';
import { sceneUrl } from './art';
import type { Mission } from './missionList';

/** The three seasons that can be played. `world.season` names the one of now. */
export type SeasonName = 'ice' | 'festival' | 'culture';

type Step = [action: string, name: string, description: string];

const ICE: Step[] = [
  ['CHECK_PASSPORT', 'Mở hộ chiếu vũ trụ', 'Xem hộ chiếu của bạn có gì hay.'],
  ['SET_NICKNAME', 'Làm quen Thuỷ Vương', 'Trả lời ba câu hỏi của nhà vua.'],
  ['CHECK_MOOD_JOURNEY', 'Hôm nay bạn thế nào?', 'Kể Pako nghe tâm trạng của bạn.'],
  ['FEED_PAKO_JOURNEY', 'Cho Pako ăn no', 'Đường còn xa, ăn no mới đi nổi.'],
  ['DRESSUP_JOURNEY', 'Thay đồ cho ấm', 'Chọn cho Pako một bộ thật xinh.'],
  ['HORRY_DOWN_JOURNEY_1', 'Trượt băng', 'Né cây, né đá, lao xuống chân núi.'],
  ['HORRY_DOWN_JOURNEY_2', 'Trượt băng đêm', 'Dốc hơn và nhiều đá hơn.'],
  ['CHECK_MOOD_JOURNEY_2', 'Giờ thì sao rùi?', 'Trượt xong thấy thế nào?'],
  ['KNIFE_SMASH_JOURNEY_1', 'Phi trúng trăng băng', 'Đừng chạm vào dao đã cắm.'],
  ['KNIFE_SMASH_JOURNEY_2', 'Trăng quay nhanh', 'Thêm ba con dao nữa thôi.'],
  ['SHARE_DOVE', 'Rủ cả hội lên tàu', 'Chia sẻ ứng dụng cho bạn bè hai lần.'],
  ['SPACE_QOZ_JOURNEY_1', 'Hỏi xoáy ngân hà', 'Mỗi hành tinh giấu một câu hỏi.'],
  ['SPACE_QOZ_JOURNEY_2', 'Bay xa hơn nữa', 'Những hành tinh khó tính hơn.'],
  ['BUY_TRUCK_JOURNEY', 'Tậu xe chở cây', 'Rước một chiếc xe tải về trồng rừng.'],
  ['DRESSUP_JOURNEY_2', 'Đổi gió chút nha', 'Thêm một bộ mới cho Pako.'],
  ['DZU_XUAN_JOURNEY_1', 'Dzu xuân', 'Hứng lì xì, tránh pháo nổ.'],
  ['TOP_UP_JOURNEY_1', 'Nạp đầy, đi tiếp', 'Nạp tiền cho SIM hoặc dùng xu.'],
  ['BUY_GARDENER_JOURNEY', 'Bộ đồ làm vườn', 'Vườn cần một người chủ.'],
  ['CHECKIN_WATERING_JOURNEY', 'Tưới hạt mầm nước', 'Ba lần trong ngày là cây lớn.'],
  ['QUIZ_JOURNEY', 'Hạt mầm nào nhỉ?', 'Nhớ lại món quà của Thuỷ Vương.'],
  ['SEASON_SAO_THUY_LAST', 'Tạm biệt Thuỷ Vương', 'Hẹn gặp lại ở hành tinh tiếp theo.'],
];

const FESTIVAL: Step[] = [
  ['FESTIVAL_JOURNEY_1', 'Giáng sinh tới rùi', 'Trượt tuyết gom quà cùng Pako.'],
  ['FESTIVAL_JOURNEY_2', 'Đố vui Giáng sinh', 'Trả lời trước khi nến tắt nhé.'],
  ['FESTIVAL_JOURNEY_3', 'Lật bài đêm đông', 'Ba lá bài nói gì về ngày của bạn?'],
  ['FESTIVAL_JOURNEY_4', 'Ông già Noel là ai?', 'Mấy câu đố dành cho người sành.'],
  ['FESTIVAL_JOURNEY_5', 'Gà quay đêm tiệc', 'Ghé lại ba lần để gà chín vàng.'],
  ['FESTIVAL_JOURNEY_6', 'Lướt hoài hổng hết', 'Xem thử gói data riêng cho video.'],
  ['FESTIVAL_JOURNEY_7', 'Tết sát bên rùi', 'Bạn biết bao nhiêu phong tục Tết?'],
  ['FESTIVAL_JOURNEY_8', 'Hứng lì xì', 'Tránh pháo nổ, gom đầy túi.'],
  ['FESTIVAL_JOURNEY_9', 'Một năm có gì?', 'Xem lại một năm của bạn.'],
  ['FESTIVAL_JOURNEY_10', 'Diện đồ đón Tết', 'Chọn cho Pako một bộ thật rực rỡ.'],
  ['FESTIVAL_JOURNEY_11', 'Du xuân cùng Pako', 'Đi đến đâu, đố đến đó.'],
  ['FESTIVAL_JOURNEY_12', 'Nhạc xuân lên', 'Bật một bài cho cả nhà cùng nhún.'],
  ['FESTIVAL_JOURNEY_13', 'Gieo quẻ đầu năm', 'Xin một quẻ cho năm thật xịn.'],
  ['FESTIVAL_JOURNEY_14', 'Đố vui ngày Tết', 'Bánh chưng hay bánh tét?'],
  ['FESTIVAL_JOURNEY_15', 'Chém hoa quả', 'Mâm ngũ quả cần tay dao khéo.'],
  ['FESTIVAL_JOURNEY_16', 'Đầu năm vui hông?', 'Kể Pako nghe tâm trạng ngày Tết.'],
  ['FESTIVAL_JOURNEY_17', 'Nói hay hông nói?', 'Giúp Pako gom đủ can đảm.'],
  ['FESTIVAL_JOURNEY_18', 'Gom tim', 'Hứng thật nhiều trái tim nhé.'],
  ['FESTIVAL_JOURNEY_19', 'Học đôi mới vui', 'Cùng người ấy giải một bài.'],
  ['FESTIVAL_JOURNEY_20', 'Đồ đi hẹn', 'Chọn bộ đồ cho buổi hẹn đầu tiên.'],
  ['FESTIVAL_JOURNEY_21', 'Có nhau là vui', 'Mấy câu đố dành cho hai người.'],
];

const CULTURE: Step[] = [
  ['CULTURE_JOURNEY_1', 'Nhịp trống cổ', 'Đọc chuyện chiếc trống trong thung lũng.'],
  ['CULTURE_JOURNEY_2', 'Mặt trống kể gì?', 'Trả lời câu đố về trống đồng.'],
  ['CULTURE_JOURNEY_3', 'Sắc màu áo dài', 'Câu đố về trang phục Việt qua các thời.'],
  ['CULTURE_JOURNEY_4', 'Chọn nón cho Pako', 'Ra ruộng thì phải có nón lá.'],
  ['CULTURE_JOURNEY_5', 'Ghé thăm nhà Pako', 'Chăm Pako một chút rồi đi tiếp.'],
  ['CULTURE_JOURNEY_6', 'Lập hội đồng hương', 'Tạo một nhóm chat với bạn bè.'],
  ['CULTURE_JOURNEY_7', 'Gửi lời hỏi thăm', 'Nhắn cho một người bạn lâu chưa gặp.'],
  ['CULTURE_JOURNEY_8', 'Hôm nay thế nào?', 'Điểm danh cảm xúc giữa đồng lúa.'],
  ['CULTURE_JOURNEY_9', 'Ô chữ đình làng', 'Tìm từ khoá giấu trong ô chữ.'],
  ['CULTURE_JOURNEY_10', 'Gói cước đường xa', 'Xem gói data cho chuyến đi.'],
  ['CULTURE_JOURNEY_11', 'Qua miền phố cổ', 'Hỏi vũ trụ một điều rồi đi tiếp.'],
  ['CULTURE_JOURNEY_12', 'Món ngon ba miền', 'Đố bạn món nào của miền nào.'],
  ['CULTURE_JOURNEY_13', 'Điệu lý, câu hò', 'Nghe tên đoán vùng.'],
  ['CULTURE_JOURNEY_14', 'Phố cũ, tên xưa', 'Mấy câu đố về những con phố.'],
  ['CULTURE_JOURNEY_15', 'Nghe nhạc phố', 'Bật một bài rồi dạo tiếp.'],
  ['CULTURE_JOURNEY_16', 'Ô chữ hội quán', 'Một ô chữ nữa cho người sành.'],
  ['CULTURE_JOURNEY_17', 'Nặn gốm làng nghề', 'Ba lần ghé là xong một chiếc bình.'],
  ['CULTURE_JOURNEY_18', 'Khoe huy hiệu', 'Chọn huy hiệu bạn tự hào nhất.'],
  ['CULTURE_JOURNEY_19', 'Thả diều', 'Chờ gió lên nhé.'],
  ['CULTURE_JOURNEY_20', 'Đêm hoa đăng', 'Cùng thả một ngọn đèn.'],
];

const HOUR = 3600_000;
/** The last missions of the culture season open later: hours from now. */
const LATER: Record<string, number> = { CULTURE_JOURNEY_19: 30, CULTURE_JOURNEY_20: 100 };

const journey = (first: number, steps: Step[]) =>
  steps.map(([missionAction, name, description], i): Mission => ({
    missionId: first + i,
    missionType: 'JOURNEY',
    missionOrder: i + 1,
    missionAction,
    name,
    description,
    streak: 1,
    coin: 50 + 10 * i,
    giftBoxIds: i % 4 === 3 ? [1] : [],
    badgeIds: i % 5 === 4 ? [3 + Math.floor(i / 5)] : [],
    itemIds: i % 7 === 2 ? ['COSTUME_WINTER'] : [],
    status: 1,
    images: [{ name: 'thumbail', url: sceneUrl('seasonIcon') }],
    colorConfig: { thumbnailBg: ['#FF9BDD', '#E31D93'], titleColor: '#FFFFFF' },
    ...(missionAction in LATER && {
      startTime: new Date(now() + LATER[missionAction] * HOUR).toISOString(),
    }),
  }));

export interface SeasonOf {
  code: string;
  name: string;
  journeyName: string;
  missions: Mission[];
  colours: Record<string, string>;
}

export const seasons: Record<SeasonName, SeasonOf> = {
  ice: {
    code: 'SEASON_SAO_THUY',
    name: 'Sao Thuỷ',
    journeyName: 'Giúp Thuỷ Vương gieo hạt mầm nước',
    missions: journey(101, ICE),
    // Its feeding step is played at dusk.
    colours: { 'headerTextColor-DoveFeedPakoScreen': '#FFFFFF', seasonMapsMissionBannerShadow: '#14388E' },
  },
  festival: {
    code: 'SEASON_FESTIVAL',
    name: 'Sao Lễ Hội',
    journeyName: 'Hành trình mùa lễ hội',
    missions: journey(201, FESTIVAL),
    colours: { seasonMapsMissionBannerShadow: '#5A0F5E' },
  },
  culture: {
    code: 'SEASON_CULTURE',
    name: 'Sao Cội Nguồn',
    journeyName: 'Đi tìm nhịp trống cổ',
    missions: journey(301, CULTURE),
    colours: { seasonMapsMissionBannerShadow: '#0A4A52' },
  },
};

export const seasonName = (world: World): SeasonName => world.season ?? 'ice';
export const seasonOf = (world: World) => seasons[seasonName(world)];
