/*
 * Asks the server to accept all messages at once, hands a successful reply to the message
 * controller and announces the outcome through the event center.
 */
#include "Game/Players/Inbox/Requests/AcceptAllMessage.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Players/Inbox/CMessageController.h"
#include "Game/Session/Application/GameApplication.h"

AcceptAllMessage::AcceptAllMessage()
{
    initWithMobile();
    setRequestType("acceptAllMesageForVip");
    addGiftActionParams("acceptAllMesageForVip");
}

void AcceptAllMessage::process(Zentik::IDataObject* root)
{
    // Only an empty error text counts as success. The reply is parsed before end is called with
    // the result.
    const bool isAccepted = !*root->getString("error", "");
    if (isAccepted)
        controllers()->getMessageController()->parseForAcceptAll(root);
    end(isAccepted);
}

void AcceptAllMessage::onEnd(bool success)
{
    // The first argument marks the answer as one to accepting everything, which
    // onAcceptGiftFinished treats differently from a batch.
    getApp()->getEventCenter()->sigAcceptGiftFinished(true, success);
}
