-- The sample farm has no scripts for communities and the third farm. Whoever asks gets the answer of a farm without.

function familyBonusController_onUseBonusGift() end
