import dayjs from 'dayjs';
import type { PackageRecord } from '@/store/packages/PackageRecord';
import { recordCTEvent } from '@/utils/recordCTEvent';
import { VirtualCurrencyZorbitEarned } from '@/utils/virtualCurrency';
import { EndpointConfig } from '@/services/http/EndpointConfig';
import { serverNow } from '@/utils/serverTime';
import { post, quiet } from './send';

const { baseApiUrl } = EndpointConfig;

type Id = string | number;
type ContestMission = string | null;

export interface Package extends PackageRecord {
  id: Id;
  code: string;
  title?: string;
  description?: string;
  price: number;
  /** The allowance as text: "4GB/Ngày". */
  data?: string;
  dataEn?: string;
  /** How long it runs, in the unit of its type: 1 hours, 2 days, 3 months. */
  efficiency?: number | string;
  efficiencyType?: number | string;
  /** Zorbit that a registration earns. */
  point?: number | string;
  type?: number | string;
  type_name?: string;
  /** Minutes and messages that come with it; "0" for none. */
  call?: string;
  sms?: string;
  /** How to get it without the app. */
  guide?: string;
  /** Only the detail knows these: whether the subscriber has it, and whether it stays the only one then. */
  registered?: unknown;
  cancelOld?: unknown;
  /** Further packages on offer. */
  others?: Package[];
}

const UNITS = { 1: 'hour', 2: 'day', 3: 'month' } as const;

/** The number of gigabytes that a package's text begins with. */
const allowanceOf = (pack: Package) => {
  const amount = parseFloat(
    String(pack.data || pack.dataEn || '')
      .split('GB')[0]
      .trim(),
  );
  return Number.isFinite(amount) ? amount : 0;
};

function recordRegistration(pack: Package) {
  const length = Number(pack.efficiency) || 0;
  const unit = UNITS[Number(pack.efficiencyType) as 1 | 2 | 3] ?? 'day';
  const now = dayjs(serverNow());
  if (Number(pack.point) > 0) {
    VirtualCurrencyZorbitEarned(
      pack.point,
      pack.type_name === 'Topping' ? 'topping_activated' : 'package_activated',
    );
  }
  recordCTEvent('Package_Updated', {
    package_name: pack.code ?? '',
    status: 'activated',
    cycle: unit === 'hour' ? length / 24 : length,
    expired_date: now.add(length, unit).toDate(),
    data_allowance_GB: allowanceOf(pack),
  });
}

/** Data and call packages. */
export const PackageApi = {
  getPackageList: (text_search = '', missionCommunityId: ContestMission = null) =>
    post<(Package | Package[])[], { hotPackages: Package[]; packageAddition: unknown[] }>(
      `${baseApiUrl}/package/list`,
      { text_search, missionCommunityId },
      // What a mission earns is asked for each time.
      { ...quiet, headers: { apisecret: '' }, sameForAll: !missionCommunityId },
    ),

  getPackageDetail: (
    package_id: Id | null = null,
    package_code: string | null = null,
    missionCommunityId: ContestMission = null,
  ) =>
    post<Package>(
      `${baseApiUrl}/package/detail`,
      { package_id, package_code, missionCommunityId },
      { noCache: true },
    ),

  async registerPackage(
    package_id: Id,
    _unused?: unknown,
    confirm_cancel?: unknown,
    notShowError?: boolean,
    ref?: unknown,
    missionCommunityId: ContestMission = null,
    pack?: Package,
  ) {
    const body = { package_id, confirm_cancel, ref, ...(missionCommunityId && { missionCommunityId }) };
    const reply = await post<boolean>(`${baseApiUrl}/package/register`, body, { notShowError });
    if (pack && reply?.data === true) recordRegistration(pack);
    return reply;
  },

  getPackageData: (code: string) => post(`${baseApiUrl}/package/check`, { code }),

  cancelPackage(package_code: string, reason?: string) {
    recordCTEvent('Package_Updated', {
      package_name: package_code,
      status: 'cancelled',
      cycle: 0,
      expired_date: new Date(serverNow()),
      data_allowance_GB: 0,
    });
    return post<boolean>(`${baseApiUrl}/package/cancel`, { package_code, reason });
  },
};
