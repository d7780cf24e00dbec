import { findAddress, showPlace } from '@/platform/map'
import type { Position } from '@/platform/position'
import type { ChainStore } from './api'

/** Leads to a store of a chain, whose address the map looks up where its place isn't told; else shows `near`. */
export async function showStore(
  { name = '', address = '', lat, lng }: Pick<ChainStore, 'name' | 'address' | 'lat' | 'lng'>,
  near?: Position,
) {
  const told = Number(lat) && Number(lng) ? { latitude: Number(lat), longitude: Number(lng) } : undefined
  const place = told ?? (await findAddress(address)) ?? near
  if (place) await showPlace({ name, address, ...place })
}
