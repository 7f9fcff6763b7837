-- The sample farm has no scripts for help for beginners. Whoever asks gets the answer of a farm without.

function createBufHUDIcon() end
