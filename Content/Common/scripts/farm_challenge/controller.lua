-- The sample farm has no scripts for challenges. Whoever asks gets the answer of a farm without.

function farm_challenge_addGalleryToken() end
function farm_challenge_getHUDIcon() end
