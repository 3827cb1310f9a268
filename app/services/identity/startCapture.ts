import { t } from '@/i18n/i18n';
import { identityCheck } from '@/platform/identityCheck';
import type { IdentityEvent } from '@/platform/identityCheck/types';
import { appBridge } from '@/services/appBridge';
import type { UploadFile } from '@/services/api/upload';
import { withDialogs } from '@/services/withDialogs';
import { ActivationSubscriberActions, eKYCActions } from '@/store/activation/actions';
import { forGift, forSim, type EkycLocalFiles } from '@/store/activation/ActivationSubscriberSlice';
import type { Pictures } from '@/store/activation/pictureCheck';
import { readSwitch } from '@/store/app/readConfig';
import { fileAddress } from '@/utils/fileAddress';
import { sameLogin } from '@/utils/sameLogin';

/** The documents that the capture knows. */
export const CardType = {
  CCCDAUTO: 'CCCDAUTO',
  CMND9SO: 'CMND9SO',
  CCCDCHIP: 'CCCDCHIP',
  CMND12SO: 'CMND12SO',
  AUTO: 'AUTO',
  PASSPORT: 'PASSPORT',
} as const;
type Card = keyof typeof CardType;

/** What a run is for. Servers and links know these values as they are spelled. */
export const EKYCActions = {
  ActivationSim: 'ActivationSim',
  GiftBox: 'GiftBox',
  UpdateInfomation: 'updateInfomation',
  ExchangeESIM: 'ExchangeESIM',
} as const;
export type EKYCAction = (typeof EKYCActions)[keyof typeof EKYCActions];

type Id = string | number;
type Dispatched = Parameters<NonNullable<typeof appBridge.store>['dispatch']>[0];

/** The newest run: what comes from the capture belongs to it. */
const run = {
  action: '' as EKYCAction | '',
  cardType: CardType.CCCDAUTO as Card,
  id: '' as Id,
  addressType: '',
  isHere: () => false,
  /** Nothing has come of it yet. */
  isNew: false,
};

interface Purpose {
  /** Forgets the last run's pictures and results, and says what the new ones are for, where one slice serves several. */
  begin: () => Dispatched[];
  files: () => EkycLocalFiles | undefined;
  set: (files: EkycLocalFiles) => Dispatched;
  merge: (files: EkycLocalFiles) => Dispatched;
  readCard: (files: UploadFile[]) => Dispatched;
  matchFace: (files: UploadFile[]) => Dispatched;
  /** Where the pictures are looked at. */
  next?: () => void;
}

const go = (name: 'DoveActivationEkycResultScreen' | 'DoveUpdateAccountScreen', params?: object) =>
  appBridge.NavigatorUtil?.navigate(name, params as never);

const state = () => appBridge.store?.getState();
const ofSim = {
  begin: (what: string) => [
    ActivationSubscriberActions.setEkycInfo({}),
    ActivationSubscriberActions.setEkycFor(what),
  ],
  files: () => state()?.activationSubscriber.localFile,
  set: ActivationSubscriberActions.setLocalFile,
  merge: ActivationSubscriberActions.updateLocalFile,
};
const ofAccount = (type: number) => ({
  begin: () => [eKYCActions.setEkycInfo({})],
  files: () => state()?.eKYC.localFile,
  set: eKYCActions.setLocalFile,
  merge: eKYCActions.updateLocalFile,
  readCard: (files: UploadFile[]) => eKYCActions.ocrCard({ files, type }) as unknown as Dispatched,
  matchFace: (files: UploadFile[]) => eKYCActions.verifyFace({ files, type }) as unknown as Dispatched,
});
const kept = (files: UploadFile[]): Pictures => ({ files, type: 4 });
const gift = (files: UploadFile[]) => ({ ...kept(files), ekycTransactionId: run.id });

const purposes: Record<EKYCAction, Purpose> = {
  ActivationSim: {
    ...ofSim,
    begin: () => ofSim.begin(forSim(state()?.activationSubscriber.phone ?? '')),
    readCard: (files) => ActivationSubscriberActions.ocrCard(kept(files)) as unknown as Dispatched,
    matchFace: (files) => ActivationSubscriberActions.verifyFace(kept(files)) as unknown as Dispatched,
    next: () => go('DoveActivationEkycResultScreen'),
  },
  GiftBox: {
    ...ofSim,
    begin: () => ofSim.begin(forGift(run.id)),
    readCard: (files) => ActivationSubscriberActions.ocrCardGiftBox(gift(files)) as unknown as Dispatched,
    matchFace: (files) => ActivationSubscriberActions.verifyFaceGiftBox(gift(files)) as unknown as Dispatched,
    next: () =>
      go('DoveActivationEkycResultScreen', {
        action: EKYCActions.GiftBox,
        id: run.id,
        addressType: run.addressType,
      }),
  },
  updateInfomation: { ...ofAccount(3), next: () => go('DoveUpdateAccountScreen') },
  ExchangeESIM: ofAccount(1),
};

const file = (path: string | undefined, name: string): UploadFile => ({
  uri: fileAddress(path ?? ''),
  name,
  type: 'image/jpeg',
});

/** The servers read two sides: a passport shows its one side twice. */
const sidesOf = ({ cardType, frontImgOrigin, backImgOrigin }: EkycLocalFiles) => [
  file(frontImgOrigin, 'fronImg.jpg'),
  file(cardType === CardType.PASSPORT ? frontImgOrigin : backImgOrigin, 'backImg.jpg'),
];

const tellFailure = () =>
  setTimeout(
    () =>
      withDialogs(({ dialogs }) =>
        dialogs.showDoveNotificationDialog({
          title: 'Oops!',
          message: dialogs.emptyPicture('Có lỗi xảy ra trong quá trình xác thực. Vui lòng thử lại!'),
          confirmText: t('Close'),
          dismissable: false,
        }),
      ),
    500,
  );

/** Takes what a capture has brought: into the state, to the servers, and the user to the next screen. */
export function takeCapture(event: IdentityEvent, data: unknown) {
  if (event === 'ekyc_failed') return void tellFailure();
  // Whoever logged in meanwhile has nothing to do with these pictures.
  if (!run.action || !run.isHere()) return;
  const { begin, files: held, set, merge, readCard, matchFace, next } = purposes[run.action];
  const dispatch = (action: Dispatched) => void appBridge.store?.dispatch(action);
  try {
    const files = (typeof data === 'string' ? JSON.parse(data) : data) as EkycLocalFiles;
    // Only now: who merely opens the camera and closes it keeps what was there. Card and face come in any order.
    if (run.isNew) begin().forEach(dispatch);
    run.isNew = false;
    if (event === 'card_result') {
      dispatch(merge(files));
      dispatch(readCard(sidesOf(files)));
      // A selfie that is there already is compared with this card, too.
      const selfie = held()?.livenessImg;
      if (selfie) dispatch(matchFace([file(selfie, 'livenessImg.jpg')]));
    } else if (event === 'liveness_result') {
      dispatch(merge(files));
      dispatch(matchFace([file(files.livenessImg, 'livenessImg.jpg')]));
    } else if (run.action !== EKYCActions.ExchangeESIM) dispatch(set(files));
  } catch (error) {
    console.warn('[identity]', error);
  }
  if (event !== 'card_result') next?.();
}

identityCheck.listen(takeCapture);

const beginRun = (action: EKYCAction, id: Id, addressType: string) =>
  void Object.assign(run, { action, id, addressType, isHere: sameLogin(), isNew: true });

/**
 * Opens the capture of a card and its owner's face. It returns at once: the results come into the slice of the
 * purpose, in the place of earlier ones, and with the selfie the user gets to the screen that shows them.
 */
export function start_eKYC(
  cardType: Card | null = null,
  action: EKYCAction = EKYCActions.ActivationSim,
  id: Id = '',
  addressType = '',
) {
  beginRun(action, id, addressType);
  if (cardType) run.cardType = cardType;
  if (identityCheck.isPresent) void identityCheck.start(run.cardType, readSwitch('disableCMT'));
  else
    withDialogs(({ dialogs }) => dialogs.openIdentityCapture({ cardType: run.cardType, tell: takeCapture }));
}

/** Sends the pictures of a run once more, after a lost connection: nobody has to take them again for that. */
export function checkAgain(action: EKYCAction, id: Id = '', addressType = '') {
  const { files: find, begin, set, readCard, matchFace } = purposes[action];
  const files = find();
  if (!files) return;
  beginRun(action, id, addressType);
  run.isNew = false;
  const selfie = file(files.livenessImg, 'livenessImg.jpg');
  for (const one of [...begin(), set(files), readCard(sidesOf(files)), matchFace([selfie])])
    void appBridge.store?.dispatch(one);
}

export default { start_eKYC };
