-- The sample farm has no scripts for the fishing skills. Whoever asks gets the answer of a farm without.

function FishingWharf_OnEnter() end
function FishingWharf_OnExit() end
