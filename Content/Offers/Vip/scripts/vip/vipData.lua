-- The sample farm has no scripts for the VIP programme. Whoever asks gets the answer of a farm without.

function clearVipData() end
