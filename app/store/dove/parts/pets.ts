import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import { rowsOf } from '@/services/http/rowsOf';
import type { Lifetimes } from '@/store/lifetimes';
import { replies } from '@/store/replies';
import { sameId } from '@/utils/sameId';
import type { DoveState } from '../DoveSlice';
import type * as operations from '../socialOperations';
import type { PetCatalogueEntry, SharedPet } from '../socialRecords';
import { isRefusal } from './isRefusal';

type Id = string | number;

export interface PetsState {
  allPets?: PetCatalogueEntry[];
  myPets?: SharedPet[];
  petTicket?: number;
}

/** Lays a reply over the pet it is about, or adds it. */
function mergePet(state: DoveState, petUserId: Id | undefined, data: SharedPet | undefined) {
  if (!data || petUserId === undefined) return undefined;
  const held = state.myPets?.find((pet) => sameId(pet.petUserId, petUserId));
  if (held) return Object.assign(held, data);
  (state.myPets ??= []).push(data);
  return data;
}

/** The same, for replies that tell whether the pet still lives. */
function takePet(state: DoveState, petUserId: Id | undefined, data: SharedPet | undefined) {
  if (mergePet(state, petUserId, data)?.state === 'OFF') {
    state.myPets = state.myPets?.filter(({ state: now }) => now !== 'OFF');
  }
}

const start: PetsState = {};

/** Pets that two friends raise together. */
export const pets = {
  state: start,
  lifetimes: {
    allPets: 'untilLogout, served list',
    myPets: 'untilLogout, served list',
    petTicket: 'untilLogout, served number',
  } satisfies Lifetimes<PetsState>,
  replies(builder: ActionReducerMapBuilder<DoveState>) {
    const on = replies(builder);

    on<typeof operations.thunkGetAllPets>('dove/thunkGetAllPets', (state, { data }) => {
      state.allPets = rowsOf<PetCatalogueEntry>(data, 'petId');
    });
    on<typeof operations.thunkGetMyPets>('dove/thunkGetMyPets', (state, { data }) => {
      state.myPets = rowsOf<SharedPet>(data, 'petUserId');
    });
    on<typeof operations.thunkGetPetDetail>('dove/thunkGetPetDetail', (state, { data }, petUserId) =>
      takePet(state, petUserId, data),
    );
    on<typeof operations.thunkUpdatePet>('dove/thunkUpdatePet', (state, { data }, { petUserId }) => {
      mergePet(state, petUserId, data);
    });
    on<typeof operations.thunkGetPartnerPet>(
      'dove/thunkGetPartnerPet',
      (state, { data }) => takePet(state, data?.petUserId, data),
      {
        failed: (state, reply, friend) => {
          if (!isRefusal(reply)) return;
          state.myPets = state.myPets?.filter(
            ({ userId1, userId2 }) => !sameId(userId1, friend) && !sameId(userId2, friend),
          );
        },
      },
    );
    on<typeof operations.thunkMyPetTickets>('dove/thunkMyPetTickets', (state, { data }) => {
      state.petTicket = Number(data) || 0;
    });
    on<typeof operations.thunkResurrectPet>('dove/thunkResurrectPet', (state, _, petUserId) => {
      const pet = state.myPets?.find((one) => sameId(one.petUserId, petUserId));
      if (pet) pet.state = 'NORMAL';
      if (state.petTicket) state.petTicket -= 1;
    });
    on<typeof operations.thunkShowPet>('dove/thunkShowPet', ({ pako }, _, petUserId) => {
      if (pako) pako.petUserId = petUserId;
    });
  },
};
