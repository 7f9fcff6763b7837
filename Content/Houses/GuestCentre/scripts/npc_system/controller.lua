-- The sample farm has no scripts for visitors. Whoever asks gets the answer of a farm without.

function npc_system_forceStoreRoadOrPond() end
function isNpcAutoBargainOn() return false end
function npc_hasNPCEverExisted() return false end
