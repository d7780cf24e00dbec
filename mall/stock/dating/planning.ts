import type { PlanningInfo } from '@/routes/customDesigns/Brenquil/members'
import { slice } from '../../engine'

/** What people have said about the event that is to be planned for them, by their number. */
export const planningForms = slice(() => new Map<number, PlanningInfo>())
