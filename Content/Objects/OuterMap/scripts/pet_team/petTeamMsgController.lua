-- The sample farm has no scripts for the team of pets. Whoever asks gets the answer of a farm without.

function pet_team_InvateMsgOnSend() end
function pet_team_onSendMsg() end
function pet_team_receiveMsg() end
function pet_team_invateMsg_gotOfflineMsg() end
function pet_team_gotOfflineMsg() end
