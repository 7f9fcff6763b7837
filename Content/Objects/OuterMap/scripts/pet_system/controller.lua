-- The sample farm has no scripts for pets. Whoever asks gets the answer of a farm without.
require("feature_levels/controller")

function PetSystem_AddFood() end
function add_pet_cookies() end
function PetSystem_getPetNpcBoxNum() return 0, 0, 0 end
function PetSystem_getIsolatedPet() end
function PetSystem_getIsolatedNPC() end
function PetSystem_getIsolatedBox() end
function PetSystem_getPetNumById() return 0 end
function PetSystem_getPetNumEGLevel() return 0 end
function PetSystem_getPetSpeciesById() return 0 end
function PetSystem_isHouseEquiped() return false end
function PetSystem_getPetNumOnRoad() return 0 end
function PetSystem_guidePetGo() end
function PetSystem_showExchangePetFoodGuide() end
function PetSystem_showFeedPetGuide() end
function PetSystem_guideLevelUp() end
function PetSystem_UseTicket() end
function PetSystem_AddPetEquip() return 0 end
function PetSystem_usePetHouseComponent() return false end
function PetSystem_openPetMainLayer()
    sayMissing()
end
function PetSystem_HouseLevelup(level) setFeatureLevel("pet_house", level) end
function PetSystem_SlotLevelup(level) setFeatureLevel("pet_slots", level) end
function PetSystem_iap_equip_callback() end
