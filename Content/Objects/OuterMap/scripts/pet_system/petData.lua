require("pet_system/controller")

g_getPetNumEGLevel = PetSystem_getPetNumEGLevel
