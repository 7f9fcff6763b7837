/*
 * Requests the remaining wishes and appends those in the answer to the shared messageWishList.
 * Setup happens in the constructor, either process overload ends the request, and onEnd signals
 * listeners.
 */
#include "Game/Message/Requests/GetMoreWishes.h"

#include "Engine/Base/Array.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Message/MessageData.h"
#include "Game/Message/Requests/MessageEntries.h"

GetMoreWishes::GetMoreWishes()
{
    initWithMobile();
    setRequestType("getMoreWishes");
    addGiftActionParams("seeMoreWishes");
}

void GetMoreWishes::process(Zentik::IDataObject* root)
{
    // The kMessageWish type marks these entries as wishes, since the same readSingleGift also
    // reads gifts.
    for (Zentik::IDataObject* const entry : Zentik::DataElements(root->getObject("wishes")))
        GlobalData::instance()->messageWishList->addObject(readSingleGift(entry, kMessageWish));
    end(true);
}

bool GetMoreWishes::process(const char*)
{
    // A text answer leaves the wish list unchanged and still counts as a success.
    end(true);
    return true;
}

void GetMoreWishes::onEnd(bool)
{
    // GetMoreGiftRequests raises this same signal, so a listener cannot tell from it which of the
    // two lists grew.
    getApp()->getEventCenter()->sigMoreGiftRequestsDone();
}
