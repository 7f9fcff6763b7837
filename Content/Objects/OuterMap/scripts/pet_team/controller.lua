-- The sample farm has no team of pets, only its house.

function PetTeamController_isFeatureUnlocked() return true end
