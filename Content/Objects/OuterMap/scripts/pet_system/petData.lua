-- The sample farm has no scripts for pets. Whoever asks gets the answer of a farm without.

function g_getPetNumEGLevel() return 0 end
