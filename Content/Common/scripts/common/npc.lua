-- The sample farm has no scripts for visitors. Whoever asks gets the answer of a farm without.

function npc_load() end
