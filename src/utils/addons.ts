import { useRootStore } from '@/store/root'

/** The add-ons that the app asks for by name. */
export type AddonKey =
  | 'Community' | 'MembersCard' | 'Store' | 'DepositPresale' | 'ValetOrder' | 'DoubleCopy' | 'ThreeCopy'
  | 'ProductGift' | 'coupon' | 'HuifuPay' | 'BusinessCard' | 'UnionPay' | 'JoinPay' | 'Material'
  | 'BusinessActivity' | 'UpgradeGift' | 'TessrinEquity' | 'CloudPrescription' | 'Solmarek' | 'Tessrin' | 'FunMall'
  | 'OperationCenter' | 'ReservationService' | 'HomeMaking' | 'ShareRedpack' | 'MiniMall' | 'GoldBadge'
  | 'CardCoupons' | 'EnergyValue' | 'SmartForm' | 'WriteOff' | 'AgriculturalSubsidies' | 'ContentMatrix'
  | 'AdvertisingFee' | 'Quillon' | 'Plovi' | 'RealAuth' | 'InvitationBonus' | 'PlatformStoreClerk' | 'Gravenel'
  | 'Brenquil' | 'Subscribe' | 'recharge_balance' | 'AmbrelDoubleCopy' | 'Draw' | 'RegisterInfo' | 'StoreSteward'
  | 'VostraneSupplyChain' | 'CordwynMovie' | 'ScoreGame' | 'Cake'

/** Is the add-on installed for this mall? Answers from the mall's configuration, which is there before any page. */
export function isInstallAddons(name: AddonKey) {
  return useRootStore().mallConfig.addons?.includes(name) ?? false
}
