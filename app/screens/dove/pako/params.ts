import type { JourneyMission } from '@/store/dove/DoveSlice';

type Id = string | number;

/** Whom the user picked from the contacts. */
export interface ChosenContact {
  name: string;
  phone?: string;
  /** Day, month and year, joined by "/"; empty when the contact has none. */
  birthday: string;
}

/** What the server tells of a milestone that two friends have reached. */
export interface PetStreakReward {
  streak?: number | string;
  petUserId?: Id;
  User1?: { avatar?: string };
  User2?: { avatar?: string };
  assets?: { appImages?: string[] };
  /** The pet that the milestone unlocks. */
  PetReward?: { PetInfo?: { name?: string; image?: string; assets?: { bg_pet_unlock?: string } } };
}

export type PakoParams = {
  DoveClosetScreen:
    | {
        /** The tab shown first: "COSTUME" or "PET". */
        catType?: string;
        /** The costume tried on first. */
        costumeCode?: string;
        /** The mission that a purchase counts for. */
        mission?: Partial<Pick<JourneyMission, 'missionOrder'>>;
        /** Whether the coins are loaded anew when the user comes back. */
        reload?: boolean;
      }
    | undefined;
  DoveDetailPetScreen: { petUserId?: Id } | undefined;
  DovePetIntroScreen: { partnerId?: Id; phone?: string } | undefined;
  DovePetCompleteStreakScreen: PetStreakReward | undefined;
  DoveGainActionSheet:
    | {
        type?: string;
        showWeekStatuses?: boolean;
        /** The mission that asks. */ step?: string;
        mission?: JourneyMission;
      }
    | undefined;
  DoveAddFriend: { onChoosePerson?: (person: ChosenContact) => void } | undefined;
  DoveRankCoinScreen: undefined;
  DoveRankRaceScreen: undefined;
  DoveTermAndConditionScreen: undefined;
  DetailTermScreen: { title?: string; link?: string } | undefined;
  PassportBenefitsScreen: undefined;
};
