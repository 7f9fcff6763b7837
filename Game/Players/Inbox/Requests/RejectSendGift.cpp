/*
 * Rejects a single wish, whose id still goes out as an entry of the gift_requestids[] array.
 */
#include "Game/Players/Inbox/Requests/RejectSendGift.h"

RejectSendGift::RejectSendGift(const char* requestId)
{
    initWithMobile();
    setRequestType("rejectSendGift");
    addGiftActionParams("rejectwishes");
    addArrayEntry("gift_requestids[]", requestId);
}

void RejectSendGift::process(Zentik::IDataObject*) {}
