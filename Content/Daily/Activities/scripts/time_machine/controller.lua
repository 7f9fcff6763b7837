-- The sample farm has no scripts for the time machine. Whoever asks gets the answer of a farm without.

function time_machine_shouldUseNewPanel() return false end
function time_machine_taskGetStartID() return 0 end
function time_machine_taskCheckout() end
function time_machine_taskCompleted() end
