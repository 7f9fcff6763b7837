-- The sample farm has no scripts for the time machine. Whoever asks gets the answer of a farm without.

function special_task_open_ui()
    sayMissing()
end
