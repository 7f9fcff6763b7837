-- The sample farm has no scripts for rewards for spending. Whoever asks gets the answer of a farm without.

function getHUDIcon() end
