import { sceneUrl } from './art';

export interface Mission {
  missionId: number;
  missionType: 'DAILY' | 'JOURNEY';
  missionOrder: number;
  missionAction: string;
  name: string;
  streak: number;
  coin: number;
  zorbit?: number;
  giftBoxIds: number[];
  badgeIds: number[];
  itemIds: string[];
  status: number;
  images: { name: string; url: string }[];
  colorConfig: Record<string, unknown>;
}

const DAILY: [action: string, name: string, coin: number, streak: number, colours: string[]][] = [
  ['CHECK_MOOD', 'Check mood', 20, 7, ['#FFD35C', '#FF8F2E']],
  ['CHAT_FRIEND', 'Trò chuyện', 30, 1, ['#FF9BDD', '#D92F98']],
  ['DECISION_MAKER', 'Vị thần quyết định', 1500, 1, ['#A9A4FF', '#5B4BE0']],
];

const JOURNEY: [action: string, name: string][] = [
  ['CHECK_PASSPORT', 'Nhận hộ chiếu vũ trụ'],
  ['SET_NICKNAME', 'Đặt biệt danh cho mình'],
  ['CHECK_MOOD_JOURNEY', 'Hôm nay bạn thế nào?'],
  ['FEED_PAKO_JOURNEY', 'Cho Pako ăn no'],
  ['DRESS_UP', 'Thay đồ cho Pako'],
  ['SHARE_DOVE', 'Khoe Pako với bạn bè'],
  ['TOPUP_JOURNEY', 'Tiếp năng lượng cho SIM'],
  ['BUY_TRUCK', 'Sắm xe đi chợ hoa'],
  ['CHECKIN_WATERING', 'Tưới cây mai'],
  ['DRESS_TET', 'Mặc đồ mới đón Tết'],
  ['QUIZ_JOURNEY', 'Đố vui ngày hội'],
  ['CHECKIN_ROAST_TURKEY', 'Nướng bánh cùng bạn'],
  ['NCT_TET', 'Nghe nhạc xuân'],
  ['PUZZLE_JOURNEY', 'Giải ô chữ năm mới'],
  ['CHAT_JOURNEY', 'Gửi lời chúc'],
  ['CHECKIN_MAKE_BOTTERY', 'Nặn gốm làng nghề'],
  ['KNIFE_SMASH', 'Đập hộp may mắn'],
  ['SPACE_QOZ', 'Ghé sao láng giềng'],
  ['LEVEL_UP', 'Lên một cấp mới'],
  ['CHECKMOOD_TET', 'Cảm xúc đầu năm'],
  ['END_TET', 'Đốt pháo hoa mừng xuân'],
];

const daily = DAILY.map(([missionAction, name, coin, streak, thumbnailBg], i): Mission => ({
  missionId: i + 1,
  missionType: 'DAILY',
  missionOrder: i + 1,
  missionAction,
  name,
  streak,
  coin,
  giftBoxIds: streak > 1 ? [1] : [],
  badgeIds: [],
  itemIds: [],
  status: 1,
  images: [
    { name: 'thumbail', url: sceneUrl(missionAction) },
    { name: 'banner', url: sceneUrl('banner1') },
  ],
  colorConfig: {
    thumbnailBg,
    shadowColor: thumbnailBg[1],
    titleColor: '#FFFFFF',
    listTitleBg: thumbnailBg,
    listContentBg: ['#FFFFFF', '#FFF3FA'],
  },
}));

export const journey = JOURNEY.map(([missionAction, name], i): Mission => ({
  missionId: 101 + i,
  missionType: 'JOURNEY',
  missionOrder: i + 1,
  missionAction,
  name,
  streak: 1,
  coin: 50 + 10 * i,
  giftBoxIds: i % 7 === 6 ? [1] : [],
  badgeIds: i % 7 === 6 ? [3 + Math.floor(i / 7)] : [],
  itemIds: [],
  status: 1,
  images: [{ name: 'thumbail', url: sceneUrl('seasonIcon') }],
  colorConfig: { thumbnailBg: ['#FF9BDD', '#E31D93'], titleColor: '#FFFFFF' },
}));

export const missions = [...daily, ...journey];
