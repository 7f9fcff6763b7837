-- The sample farm has no scripts for rewards for visits to the web page. Whoever asks gets the answer of a farm without.

function visit_reward_complete() end
