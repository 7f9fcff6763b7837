/*
 * Sends the request to accept everything at once and hands a good reply to the message controller
 * before ending.
 */
#include "Game/Message/Requests/AcceptAllMessage.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Message/CMessageController.h"

AcceptAllMessage::AcceptAllMessage()
{
    initWithMobile();
    setRequestType("acceptAllMesageForVip");
    addGiftActionParams("acceptAllMesageForVip");
}

void AcceptAllMessage::process(Zentik::IDataObject* root)
{
    // A missing error reads as "", whose first character is zero, so it counts as accepted; any
    // other text means failure.
    const bool isAccepted = !*root->getString("error", "");
    if (isAccepted)
        controllers()->getMessageController()->parseForAcceptAll(root);
    end(isAccepted);
}

void AcceptAllMessage::onEnd(bool success)
{
    getApp()->getEventCenter()->sigAcceptGiftFinished(true, success);
}
