/*
 * Requests the remaining gifts and appends those in the answer to the shared messageReqList. The
 * constructor prepares the request, the process overloads take the answer and end it, and onEnd
 * tells listeners through the event center.
 */
#include "Game/Message/Requests/GetMoreGiftRequests.h"

#include "Engine/Base/Array.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Message/MessageData.h"
#include "Game/Message/Requests/MessageEntries.h"

GetMoreGiftRequests::GetMoreGiftRequests()
{
    initWithMobile();
    setRequestType("getMoreGifts");
    addGiftActionParams("seeMoreGifts");
}

void GetMoreGiftRequests::process(Zentik::IDataObject* root)
{
    // New entries go behind those already held; the list is not cleared first.
    for (Zentik::IDataObject* const entry : Zentik::DataElements(root->getObject("gifts")))
        GlobalData::instance()->messageReqList->addObject(readSingleGift(entry, kMessageGift));
    // Ending comes after the loop, so the list is complete by the time the request finishes.
    end(true);
}

bool GetMoreGiftRequests::process(const char*)
{
    // The text itself is not read: it adds no gifts, yet the request ends as a success.
    end(true);
    return true;
}

void GetMoreGiftRequests::onEnd(bool)
{
    // The success flag is ignored, so listeners are told after a failed end as well and must not
    // take the signal as proof of new gifts.
    getApp()->getEventCenter()->sigMoreGiftRequestsDone();
}
