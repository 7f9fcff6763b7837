/*
 * Requests the packs for a count, turns the members of the reply's "data" into items, and reports
 * to VipManager after success and failure alike, with the list emptied first so that old items
 * don't remain.
 */
#include "Game/Offers/Vip/GetVipPackData.h"

#include "Framework/Serialize/DataRange.h"
#include "Game/Offers/Vip/VipManager.h"

GetVipPackData::GetVipPackData(int count) : m_count(count)
{
    initWithMobile();
    setRequestType("getVipPack");
    addActionParams("getVipPack", true);
    addInt32("num", count);
}

void GetVipPackData::process(Zentik::IDataObject* root)
{
    m_items.clear();
    for (const auto [item, count] : Zentik::DataMembers(Zentik::getMember(root, "data")))
        m_items.push_back({item, count->tryGetInt32()});
    VipManager::instance()->onRequestFinished(this);
}

void GetVipPackData::processError()
{
    m_items.clear();
    VipManager::instance()->onRequestFinished(this);
}
