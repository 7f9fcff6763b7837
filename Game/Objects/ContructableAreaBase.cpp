/*
 * Shows a help bubble over an unfinished building on a neighbour's farm, and hands skin changes to
 * a Lua script. On entering the scene the object connects to the event center; each gift history
 * signal then runs showConstructBubbleIfNeed, which asks getIsNeedShowConstructBubble and passes
 * the answer to showActivityBubble. Skins take a path of their own, from the skin signal to the
 * script or from loadBuildingSkin to the stored skin id. The connections last until onExit.
 */
#include "Game/Objects/ContructableAreaBase.h"

#include "Engine/Render/Sprite.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Objects/AreaData.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Players/SendGifts/CGiftHistory.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/ActivityBubble.h"

#include <algorithm>
#include <cstdlib>

namespace
{
/// Whether the visitor can still send the material to this neighbour today.
bool canSend(int itemId, const std::string& uid)
{
    // One of three ways is enough: a free special gift if no custom gift went to this neighbour, a
    // giftable shop item if no free gift did, or a special gift whatever the history says. The
    // level and experience are filled in by the calls but not read here.
    CGiftService* const gifts = CGiftService::instance();
    const CGiftHistory* const history = CGiftHistory::shareInstance();
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    int level = 0;
    int experience = 0;
    return (gifts->isFreeSpecialGift(itemId, level, experience) && !history->isSendCustomGift(uid)) ||
           (item && item->isGiftable() && !history->isSendFreeGift(uid)) ||
           gifts->isSpecialGift(itemId, level, experience);
}
}

ContructableAreaBase::ContructableAreaBase(AreaData* record) : AreaBase(record) {}

ContructableAreaBase::~ContructableAreaBase() = default;

void ContructableAreaBase::onEnter()
{
    AreaBase::onEnter();
    CQMEventCenter* const events = getApp()->getEventCenter();
    // The test runs once on entering, so a building that isn't under construction at that moment
    // doesn't follow the gift history.
    if (GlobalData::instance()->isNeighbor() && m_areaData && m_areaData->isUnderConstruction())
    {
        showConstructBubbleIfNeed();
        events->sigGiftHistoryIds.connect(this, &ContructableAreaBase::showConstructBubbleIfNeed);
        events->sigGiftHistoryParsed.connect(this, &ContructableAreaBase::showConstructBubbleIfNeed);
    }
    events->sigBuildingSkinChanged.connect(this, &ContructableAreaBase::onSkinChanged);
}

void ContructableAreaBase::onExit()
{
    // Disconnects all three signals without repeating the test of onEnter, whose answer may have
    // changed since.
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigGiftHistoryIds.disconnect(this);
    events->sigGiftHistoryParsed.disconnect(this);
    events->sigBuildingSkinChanged.disconnect(this);
    AreaBase::onExit();
}

// The bubble that asks a visitor for help

void ContructableAreaBase::showConstructBubbleIfNeed()
{
    showActivityBubble(getIsNeedShowConstructBubble());
}

bool ContructableAreaBase::getIsNeedShowConstructBubble() const
{
    const NeighborData* const neighbor = CNeighborList::sharedNeighborList()->neighbor();
    if (!GlobalData::instance()->isNeighbor() || !neighbor || !m_areaData || !m_areaData->isUnderConstruction())
        return false;
    // One lacking material that can be sent is enough. With 7 of 10 delivered, 7 < 10 holds and
    // canSend decides; with 10 of 10 the material no longer counts.
    const std::vector<UpgradeCond>& conditions = m_areaData->getCurrRequiredMaterials()->getConditions();
    return std::any_of(conditions.begin(), conditions.end(),
                       [&](const UpgradeCond& condition)
                       {
                           return m_areaData->getCurrObtainedMaterialCount(condition.item_id) < condition.qty &&
                                  canSend(condition.item_id, neighbor->getUid());
                       });
}

void ContructableAreaBase::showActivityBubble(bool show)
{
    // An existing bubble is hidden and kept, so that it can be shown again without being rebuilt.
    if (!show || !m_baseSprite)
    {
        if (m_pActivityBubble)
            m_pActivityBubble->setVisible(false);
        return;
    }
    if (!m_pActivityBubble)
    {
        m_pActivityBubble = ActivityBubble::create();
        if (!m_pActivityBubble)
            return;
        // Puts the bubble's bottom middle on the top middle of the picture: for a picture of 200
        // by 120 that is the point (100, 120).
        const engine::Size size = m_baseSprite->getContentSize();
        m_pActivityBubble->setAnchorPoint({0.5f, 0});
        m_pActivityBubble->setIgnoreAnchor(false);
        m_pActivityBubble->setPosition(size.width * 0.5f, size.height);
        m_baseSprite->addChild(m_pActivityBubble);
    }
    m_pActivityBubble->playAnim("idle");
    m_pActivityBubble->setVisible(true);
}

// Skins

int ContructableAreaBase::update(bool)
{
    // Stores the id and returns it in one step. The flag is ignored here, but an override may use
    // it.
    return m_nBuildingSkinId = GameUtil::getBuildingSkinId(std::to_string(getId()));
}

bool ContructableAreaBase::loadBuildingSkin()
{
    update(!m_areaData->isUnderConstruction());
    return true;
}

void ContructableAreaBase::onSkinChanged(const std::string& itemId, int)
{
    // The signal carries the item id as text, so it is turned into a number and compared with this
    // object's own id.
    if (std::atoi(itemId.c_str()) == getId())
        CLuaHelper::executeGlobalFunction("common/ui.lua", "ui_tryChangeBuildingSkin",
                                          {engine::LuaValue(this, "AreaBase"), "AreaBase", getId()});
}
