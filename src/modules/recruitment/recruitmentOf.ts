import { ApplyStep, type Recruitment } from '@/utils/api/records/recruitment'

/** What a mall tells of taking in shops. Where it tells nothing, nobody has applied and nothing is asked for. */
export function recruitmentOf<Told extends Recruitment>(told: Told | null) {
  return {
    ...told,
    apply_step: told?.apply_step ?? ApplyStep.none,
    settings: told?.settings ?? {},
  } as Told
}
