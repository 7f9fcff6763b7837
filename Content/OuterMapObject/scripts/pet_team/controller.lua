-- The sample farm has no scripts for the team of pets. Whoever asks gets the answer of a farm without.

function PetTeamController_isFeatureUnlocked() return false end
