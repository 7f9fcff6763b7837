/*
 * Appends further gifts or wishes to the shared inbox lists; the kind given to the constructor
 * decides which list and which counter are used. Every way of ending fires sigMoreGiftRequestsDone
 * once, so whoever waits hears of a failure too.
 */
#include "Game/Players/Inbox/Requests/GetMoreGiftRequests.h"

#include "Engine/Base/Array.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Players/Inbox/Requests/MessageEntries.h"
#include "Game/Session/Application/GameApplication.h"

GetMoreGiftRequests::GetMoreGiftRequests(const char* type, const char* action, const char* member, TypeMessage kind)
    : m_member(member), m_kind(kind)
{
    initWithMobile();
    setRequestType(type);
    addGiftActionParams(action);
}

void GetMoreGiftRequests::process(Zentik::IDataObject* root)
{
    GlobalData& data = *GlobalData::instance();
    const bool isWish = m_kind == kMessageWish;
    engine::Array& list = *(isWish ? data.messageWishList : data.messageReqList);
    // Kept to notice an answer that adds nothing. With 20 wishes listed and no new entries, the
    // wish number is set to 20.
    const int before = list.count();
    for (Zentik::IDataObject* const entry : Zentik::DataElements(root->getObject(m_member)))
        list.addObject(readSingleGift(entry, m_kind));
    // Whatever was counted, there are no more.
    if (list.count() == before)
        isWish ? data.setWishesNum(before) : data.setGiftReqNum(data.getMessageReqCount());
    end(true);
}

bool GetMoreGiftRequests::process(const char*)
{
    end(true);
    return true;
}

void GetMoreGiftRequests::onEnd(bool)
{
    getApp()->getEventCenter()->sigMoreGiftRequestsDone();
}
