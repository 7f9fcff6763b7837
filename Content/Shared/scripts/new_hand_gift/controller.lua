-- The sample farm has no scripts for gifts for beginners. Whoever asks gets the answer of a farm without.

function canUseLevelPackage() return false end
function canUseLevelActivityPackage() return false end
function useLevelPackageGift() end
function reloadGiftTable() end
