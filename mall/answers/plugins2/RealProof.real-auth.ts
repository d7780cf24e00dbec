/*
 * Keeps one proof of identity per member and answers whether that member is verified. Both forms
 * write to the same map under the user id, so a later submission replaces the earlier one,
 * whatever its kind. The account's short status and the full proof are read from that entry, or
 * from a shared blank one if the member has sent nothing.
 */
import { accountApi } from '@/modules/account/api'
import { ProofKind, ProofStatus, realProofApi, type Proof } from '@/routes/plugins2/RealProof/api'
import { answer, slice } from '../../engine'
import { sample } from '../../engine/samples'
import { demoPeople } from '../../stock/people/people'

sample('/plugins2/RealProof/index', {}, { title: '实名认证' })
sample('/plugins2/RealProof/enterprise_authentication', { enterprise_upgrade: 1 })
sample('/plugins2/RealProof/authentication_details', {}, { as: 'promoter' })

/** Who has proven who they are. People are checked at once, companies by hand. */
const proofs = slice(() => {
  const known: Proof = {
    status: ProofStatus.proven,
    auth_type: ProofKind.person,
    name: '周启航',
    id_card: '330106199001010011',
  }
  return new Map<number, Proof>([[demoPeople.promoter.user_id, known]])
})
/**
 * One object serves every member without a proof, so it must not be changed in place.
 */
const none: Proof = { status: ProofStatus.none, auth_type: ProofKind.person }

answer(accountApi.realName, (_, visit) => {
  const { status, auth_type } = visit.of(proofs).get(visit.user.user_id) ?? none
  // Only a proven status counts as 1. A company under review therefore gives 0, even if the member
  // was proven as a person before.
  return { setting_status: 1, auth: Number(status === ProofStatus.proven), auth_type }
})
answer(realProofApi.proof, (_, visit) => visit.of(proofs).get(visit.user.user_id) ?? none)
answer(realProofApi.provePerson, (person, visit) => {
  // The status and kind follow the form's fields, so values of the same name in the request can't
  // set them.
  const proof = { ...person, status: ProofStatus.proven, auth_type: ProofKind.person }
  visit.of(proofs).set(visit.user.user_id, proof)
  return null
})
answer(realProofApi.proveCompany, (company, visit) => {
  // Stored as under review, unlike a person's proof, which is proven on arrival.
  const proof = { ...company, status: ProofStatus.underReview, auth_type: ProofKind.company }
  visit.of(proofs).set(visit.user.user_id, proof)
  return null
})
