export const folder = '/customAddons3/InvitationBonus/serviceCenter'
