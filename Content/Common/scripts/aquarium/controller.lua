-- The sample farm has no scripts for the aquarium. Whoever asks gets the answer of a farm without.

function aquarium_tryToUseGiftFish() end
