-- Messages between players whose pets go together. Those of the sample farm go alone.

function pet_team_InvateMsgOnSend() end
function pet_team_onSendMsg() end
function pet_team_receiveMsg() end
function pet_team_invateMsg_gotOfflineMsg() end
function pet_team_gotOfflineMsg() end
