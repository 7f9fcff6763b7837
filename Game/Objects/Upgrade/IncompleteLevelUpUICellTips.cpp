/*
 * Answers a tap on the card's icon with a tip and, if something is still missing, with data for
 * the to-do list. ccTouchEnded checks the touch, takes the text from getCondTips, adds the tip to
 * the panel and hands it the dictionary from makeTodo. showTapTipsLayer does the same for an item
 * at a given point, but without a to-do entry.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUICell.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/IconNode.h"

namespace
{
constexpr float tipSeconds = 3;

void put(engine::Dictionary* dictionary, const char* key, const std::string& text)
{
    dictionary->setObject(engine::String::create(text), key);
}
}

bool IncompleteLevelUpUICell::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Claims the touch wherever it lands, or its end would not arrive; ccTouchEnded decides
    // whether the icon was hit.
    return true;
}

void IncompleteLevelUpUICell::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The end of a scroll over an icon is not a tap. The tests of the panel and the object also
    // cover makeTodo, which uses both without asking again.
    if (!m_panel || !m_area || !containsTouchLocation(touch, m_card.getIcon()) ||
        QMUtils::isParentScrollLayerMoved(this))
        return;
    const UpgradeTips tips = IncompleteLevelUpUI::getCondTips(m_condition, m_area->getId());
    CMaterialTapTipsLayer* const tip =
        tips.text.empty() ? nullptr
                          : CMaterialTapTipsLayer::create(0, tips.text.c_str(), tips.title.c_str(), tipSeconds);
    if (!tip)
        return;
    // The tip becomes a child of the panel, not of this cell, so its position must be in the
    // panel's space.
    tip->setPosition(m_panel->convertTouchToNodeSpace(touch));
    tip->adjustTapTipsPosition(touch);
    m_panel->addChild(tip, BIG_ZORDER);
    if (engine::Dictionary* const todo = makeTodo())
        tip->setTodoData(todo);
}

/// What the player's to-do list needs to lead back to what is missing. Null when that has no place there.
engine::Dictionary* IncompleteLevelUpUICell::makeTodo()
{
    const IFeatureLevelupCallback* const callback = isFeature() ? getCallback() : nullptr;
    const bool isItem = m_condition.type == kRequireConsumeItem;
    // Real buildings have no callback and stop here, and so does a condition that is already met.
    if (!callback || isCompleted() || (!isItem && m_condition.type != kRequireEvent))
        return nullptr;
    engine::Dictionary* const todo = engine::Dictionary::create();
    const int id = m_condition.item_id;
    put(todo, "category", isItem ? "LevelUpItem" : "LevelUpEvent");
    // The key and not the translated name, so that the entry does not depend on the language.
    put(todo, "owner", callback->getName(true));
    put(todo, isItem ? "itemId" : "action", isItem ? std::to_string(id) : m_condition.event.name);
    if (!GameUtil::isTodoAllowed(todo))
        return nullptr;
    // Stock that is not put in yet counts as collected: 3 put in, 2 in the gift box and 4 in the
    // barns are saved as 9.
    const int owned = isItem ? CGiftService::instance()->getGiftItemCountById(id, false) +
                                   GlobalData::instance()->getItemNumberInAllBarnAllFarm(id)
                             : 0;
    if (!isItem)
        put(todo, "filter", m_condition.event.param);
    put(todo, "objectId", std::to_string(m_area->getObjectId()));
    put(todo, "level", std::to_string(m_panel->getRecordedLevel()));
    put(todo, "collected", std::to_string(getObtainedCountInt() + owned));
    put(todo, "total", std::to_string(getRequiredCountInt()));
    return todo;
}

void IncompleteLevelUpUICell::showTapTipsLayer(const engine::Point& point, int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item || !m_panel)
        return;
    // An item without a text of its own passes its id to the tip instead.
    const char* const key = item->getStringValue("tap_tips_construction");
    const std::string name = item->getName();
    CMaterialTapTipsLayer* const tip =
        *key ? CMaterialTapTipsLayer::create(0,
                                             getApp()->getLocalizationManager()->getStringWithString(key, name.c_str()),
                                             name.c_str(), tipSeconds)
             : CMaterialTapTipsLayer::create(itemId, nullptr, nullptr, tipSeconds);
    if (!tip)
        return;
    tip->setPosition(m_panel->convertToNodeSpace(point));
    tip->adjustTapTipsPosition(point);
    m_panel->addChild(tip, BIG_ZORDER);
}
