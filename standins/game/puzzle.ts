import { nonAccentVietnamese } from '../../app/utils/nonAccentVietnamese';
import { bad, fine, textOf, type Routes } from '../http';
import type { World } from '../world';
import { countStep } from './missions';
import { missionsOf } from './missionList';
import { playing } from './players';

declare module '../world' {
  interface World {
    puzzles?: Record<string, Game>;
  }
}

type Word = [answer: string, keyIndex: number, question: string];

/** Each word gives one letter of the keyword. */
const puzzles: Record<string, { keyword: string; words: Word[] }> = {
  CULTURE_JOURNEY_9: {
    keyword: 'VIỆT NAM',
    words: [
      ['VANMIEU', 0, 'Trường đại học đầu tiên của nước ta nằm ở đây'],
      ['AODAI', 4, 'Tà áo thướt tha của người Việt'],
      ['CHEO', 2, 'Sân khấu dân gian của đồng bằng Bắc Bộ'],
      ['BATTRANG', 3, 'Làng nghề gốm nổi tiếng bên bờ sông Hồng'],
      ['NONLA', 2, 'Che nắng, che mưa, làm từ lá cọ'],
      ['HOIAN', 3, 'Phố cổ lung linh đèn lồng bên sông Hoài'],
      ['BANHMI', 4, 'Món ổ giòn kẹp nhân mà Pako mê nhất'],
    ],
  },
  CULTURE_JOURNEY_16: {
    keyword: 'HỘI AN',
    words: [
      ['PHO', 1, 'Món nước quốc dân của bữa sáng Hà Nội'],
      ['COMTAM', 1, 'Món cơm sườn bì chả của Sài Gòn'],
      ['BUNRIEU', 4, 'Món bún có gạch cua và cà chua'],
      ['QUANHO', 2, 'Làn điệu của liền anh, liền chị'],
      ['CAILUONG', 6, 'Sân khấu ca kịch của Nam Bộ'],
    ],
  },
};

interface Game {
  /** The rows that are solved. */
  solved: number[];
}
const gameOf = (world: World, userId: string, action: string): Game =>
  ((world.puzzles ??= {})[`${userId} ${action}`] ??= { solved: [] });

const find = (world: World, missionId: unknown) => {
  const action = missionsOf(world).find((one) => String(one.missionId) === textOf(missionId))?.missionAction;
  return action && Object.hasOwn(puzzles, action) ? { action, ...puzzles[action] } : null;
};
const plain = (text: string) => nonAccentVietnamese(text.normalize('NFC')).toUpperCase();

const at = '/api/dove/app/puzzle';

/** The crosswords: each row is judged by itself, and the last one counts the mission. */
export const routes: Routes = {
  [`POST ${at}/generate`]: playing((_, { body, userId }, world) => {
    const puzzle = find(world, body?.missionId);
    if (!puzzle) return bad('Không tìm thấy ô chữ');
    const { solved } = gameOf(world, userId!, puzzle.action);
    return fine({
      words: puzzle.words.map(([answer, keyIndex, question], i) => ({
        question,
        answerLength: answer.length,
        keyIndex,
        ...(solved.includes(i) && { answered: 1, answer }),
      })),
    });
  }),
  [`POST ${at}/submit`]: playing((_, { body, userId }, world) => {
    const puzzle = find(world, body?.missionId);
    const index = Number(body?.wordIndex);
    const word = puzzle?.words[index];
    if (!puzzle || !word) return bad('Không tìm thấy ô chữ');
    const { solved } = gameOf(world, userId!, puzzle.action);
    const result = plain(textOf(body.answer)) === word[0];
    if (result && !solved.includes(index)) solved.push(index);
    const complete = solved.length === puzzle.words.length;
    if (result && complete) countStep(world, userId!, puzzle.action);
    return fine({ result, keyword: complete ? puzzle.keyword : '' });
  }),
};
