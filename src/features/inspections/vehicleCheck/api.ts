/*
 * Typed endpoints of the vehicle check: the look-ups that decide what is asked, the post of a
 * filled-in section, the read of which checks exist, and the mileage calls.
 */
import { get, postForm, postJson } from '@/core/http/endpoints';
import type {
  CarCheckExistence,
  CarCheckExistenceQuery,
  CarCheckItemGroup,
  CarCheckItemsQuery,
  CarCheckRecord,
  EmptyTrueMileage,
  EmptyTrueMileageForm,
} from './types';

export const getCarCheckItems = get<CarCheckItemsQuery, CarCheckItemGroup[]>('/api/carCheckConfig/getCarCheckItems');
/**
 * Takes one section per call, so a check of several sections needs several posts.
 */
export const insertCarCheck = postJson<CarCheckRecord>('/api/carCheck/insertOne');
/**
 * Takes a list, so one request can ask about the dispatch and the receive check together.
 */
export const selectByOrderAndCheckType = postJson<CarCheckExistenceQuery[], CarCheckExistence[]>(
  '/api/carCheck/selectByOrderAndCheckType',
);
export const shouldCheckSafe = postJson<{ carId?: string | null }, boolean>('/api/carCheck/shouldCheckSafe');
export const selectEmptyTrueMileage = postForm<{ orderId?: string }, EmptyTrueMileage>(
  '/api/App/selectEmptyTrueMileage',
);
export const addEmptyTrueMileage = postJson<EmptyTrueMileageForm>('/api/App/addEmptyTrueMileage');
