-- The list of the player's tasks keeps no data of its own.
function gTodoAllowed() return false end
function checkTodoProgress() end
function mission_panel_dispatch() return 1 end
