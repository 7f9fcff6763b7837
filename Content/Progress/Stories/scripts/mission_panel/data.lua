-- The sample farm has no scripts for the to-do list. Whoever asks gets the answer of a farm without.

function saveTodoData() end
