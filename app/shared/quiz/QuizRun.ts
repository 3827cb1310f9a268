import type { Lifeline, QuizAnswer } from '@/services/api/DoveApi';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { Toast } from '@/services/Toast';
import { isValidNumber } from '@/utils/isValidNumber';
import { serverNow } from '@/utils/serverTime';
import { sleep } from '@/utils/sleep';
import { vietnamTime } from '@/utils/vietnamTime';

type Id = string | number;
type Reply<Data> = Promise<ApiResponse<Data>>;

/** What the engine reads of a quiz, of a question and of a judged answer. Your own records may hold more. */
export interface QuizLike {
  quizId: Id;
  length: number;
  numAnswer?: number;
}
export interface QuestionLike {
  userQuestionId: Id;
  options: Record<string, string>;
  images?: unknown;
  /** Seconds; -1 is no limit. */
  limitTime: number;
  /** Points by the seconds that are left: a list of rows with `time`, or a record of them. */
  baremPoint?: unknown;
  greenStar?: unknown;
  pakoStar?: unknown;
  luckyStar?: unknown;
}
export interface JudgedLike {
  point?: number;
}
interface Band {
  time: number;
  point?: number;
  repeatPoint?: number;
}

export interface QuizEnd<Quiz, Judged> {
  quiz: Quiz;
  /** Points of all answers whose points are known. */
  total: number;
  /** The server's word on the last answer; null when its question ran out of time, or when that word got lost. */
  last: Judged | null;
  /** An answer counted at the server, but its points never arrived: ask the server how the quiz ended. */
  unsure: boolean;
  /** The end has been told before: an answer that was late still added its points. */
  corrected: boolean;
}

/** What a quiz brings along, and where quizzes differ. */
export interface QuizRules<Quiz extends QuizLike, Question extends QuestionLike, Judged extends JudgedLike> {
  generate: () => Reply<Quiz>;
  api: {
    genQuestion: (quizId: Id, index: number) => Reply<Question>;
    submitQuestion: (answer: QuizAnswer) => Reply<Judged>;
    appUseBlueStar: (body: Lifeline & Record<string, unknown>) => Reply<unknown>;
    appUsePakoStar: (body: Lifeline & Record<string, unknown>) => Reply<{ wrongAnswers: string[] }>;
  };
  /** The quiz is over. Called again with `corrected` when a late reply changes the total. */
  finish: (end: QuizEnd<Quiz, Judged>) => void;

  /** Seconds in which a question's lucky star can be taken. */
  luckySeconds: (question: Question) => number | undefined;
  /** What a band of the points table is worth; its `point` unless you say so. */
  worth?: (band: Band) => number | undefined;
  /** The order in which picks are sent, and the first of which gives way to a new one; that of the picking. */
  order?: (picks: string[]) => string[];
  /** When an answer says that its question was begun; when that question arrived. */
  startedAt?: (arrived: number, now: number) => number;
  /** The clock stops when an answer is sent, and stays so if that fails. Else it runs on. */
  restsWhileSending?: boolean;
  /** What was picked for the last question is sent when its time is up. Else nothing is. */
  sendsLastInTime?: boolean;
  /** A swapped question is asked for twice: the second one counts. */
  swapsTwice?: boolean;
  /** Milliseconds for which an answered question stays in view, to be seen as right or wrong. */
  linger?: number;
}

export type QuizStage = 'loading' | 'failed' | 'answering' | 'sending' | 'over';

export interface QuizView<Quiz, Question> {
  /**
   * "loading": the quiz or a question is on its way. "failed": it didn't come, `retry` asks again. "answering" is the
   * only stage in which anything can be picked, taken or sent.
   */
  stage: QuizStage;
  quiz: Quiz | null;
  /** The number in play, from 1. */
  index: number;
  /** It stays until the next one is there. */
  question: Question | null;
  picks: string[];
  /** Options that the 50-50 struck out; null while it wasn't taken. */
  excluded: string[] | null;
  total: number;
  /** What an answer would earn now. */
  worth: number;
  /** Whole seconds left, 0 only when the time is up; null without a limit. */
  seconds: number | null;
  /** The moment at which the time is up, for what moves by itself; null while no clock runs. */
  deadline: number | null;
  /** The lucky star can be taken until then; null when it can't. */
  luckyUntil: number | null;
  luckyTaken: boolean;
  /** A lifeline is being asked for. */
  taking: 'swap' | 'halve' | null;
  /** Whether an answer can be sent now. */
  ready: boolean;
  /** The last answer didn't get through: it can be sent again. */
  unsent: boolean;
  /** The server has said no to it: another try won't help. */
  refused: boolean;
  /** The server's word on the answer in view: the points it earned. */
  judged: { point: number } | null;
}

const SECOND = 1000;
const TICK = 100;
const NO_HELP = 'Trợ giúp chưa dùng được, bạn thử lại nhé!';

const textOf = vietnamTime;
const listOf = (value: unknown): unknown[] =>
  Array.isArray(value) ? value : value && typeof value === 'object' ? Object.values(value) : [];
const bandsOf = (table: unknown) =>
  (listOf(table) as (Band | null)[])
    .filter((band): band is Band => Number.isFinite(Number(band?.time)))
    .sort((a, b) => a.time - b.time);

/**
 * A timed quiz without its looks: one question at a time, the clock as a deadline, three lifelines, and each reply only
 * for the question that it was asked for. `useQuiz` ties it to a screen.
 */
export class QuizRun<Quiz extends QuizLike, Question extends QuestionLike, Judged extends JudgedLike> {
  private view: QuizView<Quiz, Question> = {
    stage: 'loading',
    quiz: null,
    index: 1,
    question: null,
    picks: [],
    excluded: null,
    total: 0,
    worth: 0,
    seconds: null,
    deadline: null,
    luckyUntil: null,
    luckyTaken: false,
    taking: null,
    ready: false,
    unsent: false,
    refused: false,
    judged: null,
  };
  private watchers = new Set<() => void>();
  private timer: ReturnType<typeof setInterval> | undefined;
  /** Counts the questions asked for: a reply to an earlier one finds another number. */
  private turn = 0;
  private arrived = 0;
  private luckyAt: string | undefined;
  /** The reply to an answer of this question got lost: the server may have counted it. */
  private lost = false;
  private unsure = false;
  private left = false;
  private awaySince: number | null = null;
  private isCovered = false;
  private onReturn: (() => void) | null = null;
  private bands: Band[] = [];

  constructor(private rules: QuizRules<Quiz, Question, Judged>) {}

  readonly look = () => this.view;
  readonly subscribe = (watcher: () => void) => {
    this.watchers.add(watcher);
    return () => void this.watchers.delete(watcher);
  };

  private show(change: Partial<QuizView<Quiz, Question>>) {
    const next = { ...this.view, ...change };
    const enough = next.picks.length >= this.needed(next.quiz);
    next.ready =
      next.stage === 'answering' && next.taking !== 'swap' && (next.seconds === 0 ? next.unsent : enough);
    this.view = next;
    this.watchers.forEach((watcher) => watcher());
  }

  private needed = (quiz = this.view.quiz) => Number(quiz?.numAnswer) || 1;

  /** Asks for the quiz. */
  readonly open = async () => {
    this.left = false;
    const turn = ++this.turn;
    this.show({ stage: 'loading' });
    const reply = await this.rules.generate();
    if (this.left || turn !== this.turn) return;
    const quiz = isSuccess(reply) ? reply.data : undefined;
    if (!quiz || !(Number(quiz.length) > 0)) return this.show({ stage: 'failed' });
    this.show({ quiz });
    await this.ask(1);
  };

  /** The quiz or the question that didn't come. */
  readonly retry = () => {
    if (this.view.stage !== 'failed') return;
    void (this.view.quiz ? this.ask(this.view.index) : this.open());
  };

  private async ask(index: number, twice = false) {
    const turn = ++this.turn;
    const { quiz, judged } = this.view;
    const seen = judged ? sleep(this.rules.linger) : undefined;
    this.stopClock();
    this.show({ stage: 'loading', taking: null, unsent: false });
    let reply = await this.rules.api.genQuestion(quiz!.quizId, index);
    if (twice && turn === this.turn && !this.left) {
      reply = await this.rules.api.genQuestion(quiz!.quizId, index);
    }
    const arrived = serverNow();
    await seen;
    if (this.left || turn !== this.turn) return;
    const question = isSuccess(reply) ? reply.data : undefined;
    if (!question?.options || typeof question.options !== 'object')
      return this.show({ stage: 'failed', index });
    // Nobody reads a question during a call or below a notice: its time begins when the user is back.
    if (this.isSeen()) this.begin(index, question, arrived);
    else this.onReturn = () => this.begin(index, question, serverNow());
  }

  /** Until now the earlier question stood there, with its own number. */
  private begin(index: number, question: Question, arrived: number) {
    const now = serverNow();
    const limit = question.limitTime === null ? Number.NaN : Number(question.limitTime);
    const lucky = question.luckyStar ? Number(this.rules.luckySeconds(question)) : 0;
    this.arrived = arrived;
    this.luckyAt = undefined;
    this.lost = false;
    this.bands = bandsOf(question.baremPoint);
    this.show({
      stage: 'answering',
      index,
      question,
      picks: [],
      excluded: null,
      luckyTaken: false,
      judged: null,
      deadline: limit >= 0 ? now + limit * SECOND : null,
      seconds: null,
      luckyUntil: lucky > 0 ? now + lucky * SECOND : null,
    });
    this.timer = setInterval(this.tick, TICK);
    this.tick();
  }

  private stopClock() {
    clearInterval(this.timer);
    this.timer = undefined;
    this.show({ deadline: null, luckyUntil: null });
  }

  /** Reads the clock, and tells only what has changed. */
  private tick = () => {
    if (this.awaySince !== null) return;
    const now = serverNow();
    const { deadline, luckyUntil, ...shown } = this.view;
    const left = deadline === null ? null : Math.max(0, (deadline - now) / SECOND);
    const seconds = left === null ? shown.seconds : Math.ceil(left);
    const band = left === null ? undefined : this.bands.find(({ time }) => Number(time) >= left);
    const worth = band ? Number(this.rules.worth ? this.rules.worth(band) : band.point) || 0 : shown.worth;
    const luckyGone = luckyUntil !== null && luckyUntil <= now;
    if (seconds !== shown.seconds || worth !== shown.worth || luckyGone) {
      this.show({ seconds, worth, luckyUntil: luckyGone ? null : luckyUntil });
    }
    if (left === 0) this.timeOut();
  };

  private timeOut() {
    const { index, quiz, stage } = this.view;
    const isLast = index >= quiz!.length;
    if (isLast && this.rules.sendsLastInTime) {
      this.stopClock();
      if (stage === 'answering') void this.send();
      return;
    }
    // An answer on its way still adds its points when its reply comes; one that got lost may have counted.
    this.unsure ||= this.lost;
    this.goOn(null);
  }

  private goOn(last: Judged | null) {
    const { index, quiz, total } = this.view;
    if (index < quiz!.length) return void this.ask(index + 1);
    this.turn++;
    this.stopClock();
    this.show({ stage: 'over', taking: null });
    this.rules.finish({ quiz: quiz!, total, last, unsure: this.unsure, corrected: false });
  }

  readonly pick = (key: string) => {
    const { stage, picks, excluded, taking, question, seconds } = this.view;
    if (stage !== 'answering' || taking === 'swap' || seconds === 0) return;
    if (!question || !(key in question.options) || picks.includes(key) || excluded?.includes(key)) return;
    const kept = picks.length < this.needed() ? picks : picks.slice(1);
    const all = [...kept, key];
    this.show({ picks: this.rules.order?.(all) ?? all, unsent: false });
  };

  /** Sends what was picked. */
  readonly answer = () => {
    if (this.view.ready) void this.send();
  };

  private async send() {
    const { turn, rules } = this;
    const { quiz, index, picks } = this.view;
    const now = serverNow();
    // The lucky star's own time runs on: it may still be taken for the next try.
    if (rules.restsWhileSending) this.show({ deadline: null });
    this.show({ stage: 'sending', unsent: false });
    const reply = await rules.api.submitQuestion({
      quizId: quiz!.quizId,
      answer: picks,
      index,
      startedAt: textOf(rules.startedAt?.(this.arrived, now) ?? this.arrived),
      submitedAt: textOf(now),
      luckyStar: this.luckyAt ? 1 : 0,
      ...(this.luckyAt && { luckyStarUsedAt: this.luckyAt }),
    });
    const isCurrent = turn === this.turn;
    const fine = isSuccess(reply);
    const point = fine && isValidNumber(reply.data?.point) ? Number(reply.data!.point) : 0;
    const total = this.view.total + point;
    if (!isCurrent) {
      const isLost = reply.answered === false;
      this.unsure ||= isLost;
      if (this.view.stage === 'over') {
        if (point || isLost) {
          this.show({ total });
          const last = (reply.data as Judged | undefined) ?? null;
          rules.finish({ quiz: quiz!, total, last, unsure: this.unsure, corrected: true });
        }
      } else if (!this.left && point) this.show({ total });
      return;
    }
    if (this.left) return;
    if (fine) {
      this.lost = false;
      this.show({ total, judged: { point } });
      return this.goOn(reply.data ?? null);
    }
    // Refused after a reply got lost: the server had counted that answer.
    if (this.lost && reply.answered !== false) {
      this.unsure = true;
      return this.goOn(null);
    }
    this.lost ||= reply.answered === false;
    this.show({ stage: 'answering', unsent: true, refused: reply.answered !== false });
    this.dropExcluded();
  }

  /** Another question in place of this one. */
  readonly swap = async () => {
    const { question, index, stage, taking, seconds } = this.view;
    if (stage !== 'answering' || taking || seconds === 0 || !question?.greenStar) return;
    const { turn } = this;
    this.show({ taking: 'swap' });
    const reply = await this.rules.api.appUseBlueStar(this.lifeline(question, index));
    if (this.left || turn !== this.turn) return;
    // After a lost reply nobody knows which question the server holds by now: it says so itself.
    if (isSuccess(reply) || reply.answered === false) return this.ask(index, this.rules.swapsTwice);
    this.show({ taking: null });
    Toast.show(NO_HELP);
  };

  /** Strikes out wrong options. */
  readonly halve = async () => {
    const { question, index, stage, taking, seconds, excluded } = this.view;
    if (stage !== 'answering' || taking || seconds === 0 || excluded || !question?.pakoStar) return;
    const { turn } = this;
    this.show({ taking: 'halve' });
    const reply = await this.rules.api.appUsePakoStar(this.lifeline(question, index));
    if (this.left || turn !== this.turn) return;
    const wrong = isSuccess(reply) ? listOf(reply.data?.wrongAnswers).map(String) : null;
    this.show({ taking: null, excluded: wrong });
    if (!wrong) Toast.show(NO_HELP);
    // What is being sent stays as it was.
    if (this.view.stage === 'answering') this.dropExcluded();
  };

  private dropExcluded() {
    const { picks, excluded } = this.view;
    this.show({ picks: picks.filter((key) => !excluded?.includes(key)) });
  }

  private lifeline = ({ userQuestionId }: Question, index: number) => ({
    userQuestionId,
    index,
    usedAt: textOf(serverNow()),
  });

  /** Doubles what the next answer earns. */
  readonly wish = () => {
    const { stage, luckyUntil, luckyTaken, taking } = this.view;
    if (stage !== 'answering' || taking === 'swap' || luckyTaken || luckyUntil === null) return;
    if (luckyUntil <= serverNow()) return;
    this.luckyAt = textOf(serverNow());
    this.show({ luckyTaken: true });
  };

  private isSeen = () => this.awaySince === null && !this.isCovered;

  /** Begins the question that came while nobody saw it. */
  private meet() {
    const arrive = this.onReturn;
    if (!arrive || !this.isSeen()) return;
    this.onReturn = null;
    arrive();
  }

  /** Another screen has come to lie over the quiz, or has gone. The time of a question runs on. */
  readonly setCovered = (covered: boolean) => {
    this.isCovered = covered;
    this.meet();
  };

  /** The app has gone to the background, or come back. The time of a question runs on, the lucky star waits. */
  readonly setAway = (away: boolean) => {
    const since = this.awaySince;
    if (away === (since !== null)) return;
    this.awaySince = away ? serverNow() : null;
    if (since === null) return;
    const { luckyUntil } = this.view;
    if (luckyUntil !== null) this.show({ luckyUntil: luckyUntil + serverNow() - since });
    this.meet();
    if (this.timer) this.tick();
  };

  /** The screen has gone: nothing is sent any more. Only an answer that was on its way may still correct the end. */
  readonly leave = () => {
    this.left = true;
    this.onReturn = null;
    clearInterval(this.timer);
    this.timer = undefined;
  };
}
