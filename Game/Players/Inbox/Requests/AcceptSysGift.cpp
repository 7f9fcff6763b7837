/*
 * Sends one action on a system message and, if that action takes the gift, tells the controller
 * how it was answered. For other actions m_giftId stays empty, which keeps onEnd silent.
 */
#include "Game/Players/Inbox/Requests/AcceptSysGift.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Players/Inbox/CMessageController.h"

AcceptSysGift::AcceptSysGift(const char* messageId, const char* action)
{
    if (!messageId || !action)
        return;
    if (std::string(action) == receive)
        m_giftId = messageId;
    initWithMobile();
    setRequestType("acceptGift");
    setWebMethod(Zentik::WebMethodPost);
    addGiftActionParams(action);
    addArrayEntry("gift_requestids[]", messageId);
}

void AcceptSysGift::process(Zentik::IDataObject* root)
{
    // A reply that isAccepted turns down doesn't reach this end.
    if (isAccepted(root))
        end(true);
}

void AcceptSysGift::onEnd(bool)
{
    if (!m_giftId.empty())
        controllers()->getMessageController()->onSystemGiftAnswered(m_giftId, isRefused());
}
