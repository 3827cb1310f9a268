import type { UploadFile } from '@/services/api/upload';
import type { ApiResponse } from '@/services/http/ApiResponse';
import { isSuccess } from '@/services/http/isSuccess';
import { elapsed } from '@/utils/elapsed';
import { sleep } from '@/utils/sleep';
import type { AppDispatch, RootState } from '../RootState';

/** Pictures of one run as the capture hands them over, and the kind under which the servers keep them. */
export interface Pictures {
  files: UploadFile[];
  type: number;
}

/** Addresses of a run's uploaded pictures. */
export interface ServerFiles {
  image_front?: string;
  image_back?: string;
  image_liveness?: string;
}

/** What a check read or compared, or why it couldn't. */
export type CheckResult = Record<string, unknown> | { errors: unknown };

export interface CheckState {
  serverFile: ServerFiles;
  ekycInfo: { cmt?: CheckResult; ekyc?: CheckResult };
  /** Names the run: another one has begun as soon as it changes. */
  ekycRun?: string;
}

interface Store {
  getState: () => RootState;
  dispatch: AppDispatch;
}

interface Slice {
  read: (state: RootState) => CheckState;
  updateServerFile: (files: ServerFiles) => Parameters<AppDispatch>[0];
  updateEkycInfo: (info: CheckState['ekycInfo']) => Parameters<AppDispatch>[0];
}

type Uploading = () => Promise<ApiResponse<string[]>>;
type Checking = (front: string, other?: string) => Promise<ApiResponse>;

const PAUSE = 100;
/** How long a selfie waits for its card. */
const PATIENCE = 60_000;

/** Code of a check that didn't come to its end, as after a lost connection: the same pictures may do. */
export const UNFINISHED = '00';

/** Stands in place of a result when an upload or a check can't be completed. */
const failure = (): CheckResult => ({
  errors: [{ code: UNFINISHED, impact: '', message: 'Xảy ra ngoại lệ trong quá trình xử lý' }],
});

const hasErrors = (errors: unknown) => Array.isArray(errors) && errors.length > 0;

const resultOf = (reply: ApiResponse): CheckResult => {
  const data = reply.data as Record<string, unknown> | null | undefined;
  if (isSuccess(reply) && data && typeof data === 'object' && !data.errors) return data;
  const errors = hasErrors(reply.errors) ? reply.errors : data?.errors;
  return hasErrors(errors) ? { errors } : failure();
};

const addressesOf = ({ data }: ApiResponse<string[]>) =>
  Array.isArray(data) && typeof data[0] === 'string' && data[0] ? data : null;

/**
 * The two halves of an identity check, for the slice that holds it. They report through its fields only. A run uses its
 * own pictures alone: what an earlier run, or an earlier photo of this one, brings in late is dropped.
 */
export function pictureCheck({ read, updateServerFile, updateEkycInfo }: Slice) {
  const newest: { card?: object; face?: object } = {};

  const begin = (half: 'card' | 'face', { getState, dispatch }: Store) => {
    const mine = {};
    newest[half] = mine;
    const state = () => read(getState());
    const run = state().ekycRun;
    const isCurrent = () => newest[half] === mine && state().ekycRun === run;
    return {
      state,
      isCurrent,
      keep: (files: ServerFiles) => isCurrent() && dispatch(updateServerFile(files)),
      tell: (info: CheckState['ekycInfo']) => isCurrent() && dispatch(updateEkycInfo(info)),
    };
  };

  return {
    async readCard(store: Store, upload: Uploading, check: Checking) {
      const { keep, tell } = begin('card', store);
      keep({ image_front: undefined, image_back: undefined });
      tell({ cmt: undefined });
      const reply = await upload();
      const addresses = addressesOf(reply);
      if (!addresses) return void tell({ cmt: hasErrors(reply.errors) ? { ...reply } : failure() });
      const [image_front, image_back] = addresses;
      keep({ image_front, image_back });
      // The capture goes on meanwhile.
      void check(image_front, image_back)
        .then(resultOf, failure)
        .then((cmt) => tell({ cmt }));
    },

    async matchFace(store: Store, upload: Uploading, check: Checking) {
      const { state, isCurrent, keep, tell } = begin('face', store);
      tell({ ekyc: undefined });
      const reply = await upload();
      const [selfie] = addressesOf(reply) ?? [];
      if (!selfie) return void tell({ ekyc: hasErrors(reply.errors) ? { ...reply } : failure() });
      keep({ image_liveness: selfie });

      // The card's pictures may still be on their way. Without them its reading has already failed.
      const from = elapsed();
      const isWaiting = () => !state().serverFile.image_front && !state().ekycInfo.cmt;
      while (isCurrent() && isWaiting() && elapsed() - from < PATIENCE) await sleep(PAUSE);
      const { image_front } = state().serverFile;
      if (!isCurrent()) return;
      if (!image_front) return void tell({ ekyc: failure() });
      void check(image_front, selfie)
        .then(resultOf, failure)
        .then((ekyc) => tell({ ekyc }));
    },
  };
}
