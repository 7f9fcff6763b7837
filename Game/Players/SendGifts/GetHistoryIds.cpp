/*
 * Fetches the gift history and turns it into flags on the neighbours' PlayerData. An accepted
 * reply first updates the shared session and neighbour data, then raises sigGiftHistoryIds, and
 * last calls the script's handler, so listeners find the new flags already set.
 */
#include "Game/Players/SendGifts/GetHistoryIds.h"

#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/CSerializer.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"

using Zentik::IDataObject;

namespace
{
/// Marks the neighbours whom the list names.
void mark(IDataObject* uids, void (PlayerData::*set)(bool))
{
    for (IDataObject* const uid : Zentik::DataElements(uids))
    {
        // Ids may come as text or as numbers; the lookup needs text, so 123 becomes "123". Ids
        // without known player data are skipped.
        const std::string text = uid->isString() ? uid->getString() : std::to_string(uid->tryGetInt32());
        if (PlayerData* const neighbour = GlobalData::instance()->getUserDataByUid(text.c_str()))
            (neighbour->*set)(true);
    }
}

void tellSpecialGifts(IDataObject* history)
{
    constexpr const char* feature = "special_gift";
    // Scripts hear of the special gifts only if the reply has them, Lua is enabled and the feature
    // is present.
    if (!history || !getApp()->getLuaService()->getEnabled() || !getApp()->getFeatureManager()->getFeature(feature))
        return;
    CLuaHelper::executeGlobalFunction(std::string(feature) + "/controller.lua", "parse_SpecialGiftFrashTime",
                                      {Zentik::toJson(history)});
}
}

GetHistoryIds::GetHistoryIds(const char* panelName, int handler)
    : m_panelName(panelName ? panelName : ""), m_handler(handler)
{
    initWithMobile();
    setRequestType("getHistoryIds");
    addGiftActionParams("getHistoryIds");
}

void GetHistoryIds::process(IDataObject* root)
{
    // A refused reply changes no flags and tells nobody from here.
    if (!isAccepted(root))
        return;

    GlobalData* const session = GlobalData::instance();
    if (session->isNeighbor())
        ParseHelper::parseGiftHistory(root);
    if (root->getArraySize("newGiftHistoryIds") > 0)
        session->setIsSendMysticalGift(true);
    // Comes before the marking, because mark only ever sets flags and never clears one.
    CNeighborList::sharedNeighborList()->clearWishGiftHistory();
    mark(root->getObject("giftHistoryIds"), &PlayerData::setIsSendGift);
    mark(root->getObject("wishHistoryIds"), &PlayerData::setIsWishGift);
    if (IDataObject* const custom = root->getObject("cfCustomGiftHistory"))
    {
        for (engine::Object* const neighbour : *CNeighborList::sharedNeighborList()->getNeighborList())
        {
            // All neighbours are reset first, so that those no longer listed lose their flags.
            // Without this object in the reply the old flags stay.
            static_cast<PlayerData*>(neighbour)->setIsSendSpecialGift(false);
            static_cast<PlayerData*>(neighbour)->setIsWishSpecialGift(false);
        }
        mark(custom->getObject("cf_gift_history"), &PlayerData::setIsSendSpecialGift);
        mark(custom->getObject("cf_wish_history"), &PlayerData::setIsWishSpecialGift);
    }
    tellSpecialGifts(root->getObject("specialGiftsHistory"));
    getApp()->getEventCenter()->sigGiftHistoryIds();
    tellPanel();
}

/// Whoever waits goes on with what the device knows.
void GetHistoryIds::processError()
{
    // The signal is the same as after a success, so a listener can't tell them apart. The script's
    // handler isn't called.
    getApp()->getEventCenter()->sigGiftHistoryIds();
}

void GetHistoryIds::tellPanel()
{
    // The panel may have been closed while the request was under way.
    if (!m_panelName.empty() && GameScene::sharedInstance()->hasLayer(m_panelName.c_str()))
        m_handler.call();
}
