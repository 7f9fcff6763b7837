/*
 * Carries out the payment steps that features share on the way to their next level. The item steps
 * run through deliver and pay, which level up the context if the payment completes the level and
 * then save the action. Gifts, barn items and lab store items also tell the panel, while spendRC
 * levels up at once. Callers supply the context and the names under which the action is saved.
 */
#include "Game/Objects/OuterMap/FeatureLevelupSteps.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

namespace FeatureLevelupSteps
{
namespace
{
bool pay(CLevelupContext* context, const Action& action, const char* payment, int itemId, int count, bool levelupNow)
{
    if (!context)
        return false;
    // The level-up comes before the save, so the context has already advanced when the action is
    // recorded.
    if (levelupNow)
        context->levelup();
    save(action, payment, std::to_string(itemId), count);
    return true;
}

bool deliver(CLevelupContext* context, const Action& action, const char* payment, int itemId, int count)
{
    // The null check must come first because checkWillLevelup is a call on the context. Without a
    // context this passes false, and pay then refuses before saving.
    return pay(context, action, payment, itemId, count, context && context->checkWillLevelup());
}
}

void save(const Action& action, const char* payment, const std::string& item, int count)
{
    // Counts travel as text. A gift of 3 with the count key "count" gives type "use_gift" and
    // count "3".
    engine::Dictionary* const parameters =
        actionParameters({{"type", payment}, {action.itemCountKey, std::to_string(count)}});
    // The item key is left out entirely when there is no item, as with spendRC, instead of being
    // sent empty.
    if (!item.empty())
        parameters->setObject(engine::String::create(item), action.itemIdKey);
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", action.method, parameters, 0, 1, true);
}

bool useGift(CLevelupContext* context, const Action& action, int itemId, int count)
{
    // A refused payment stops here, so neither the event nor the panel hears of a gift that was
    // not used.
    if (!deliver(context, action, "use_gift", itemId, count))
        return false;
    getApp()->getEventCenter()->sigGameEvent(QMEvent("use_gift", std::to_string(itemId), 1));
    IFeatureLevelupCallback::tellPanel(itemId, count);
    return true;
}

bool useBarnItem(CLevelupContext* context, const Action& action, int itemId, int count)
{
    if (!deliver(context, action, "use_barn", itemId, count))
        return false;
    IFeatureLevelupCallback::tellPanel(itemId, count);
    return true;
}

bool useLabStoreItem(CLevelupContext* context, const Action& action, int itemId, int count)
{
    if (!deliver(context, action, "use_sterilebox", itemId, count))
        return false;
    IFeatureLevelupCallback::tellPanel(itemId, count);
    return true;
}

bool buyItem(CLevelupContext* context, const Action& action, int itemId, int count)
{
    return deliver(context, action, "spend_rc", itemId, count);
}

bool buyItem(CLevelupContext* context, const Action& action, int itemId, int count, bool levelupNow)
{
    // Here the caller decides about the level-up, and checkWillLevelup is not asked.
    return pay(context, action, "spend_rc", itemId, count, levelupNow);
}

bool spendRC(CLevelupContext* context, const Action& action, int amount)
{
    // Paying for everything missing completes the level by itself, so it is enough that a next
    // level exists.
    if (!context || !context->canLevelup())
        return false;
    context->levelup();
    save(action, "spend_all", "", amount);
    return true;
}

void showPanel(CLevelupContext* context)
{
    GameScene::sharedInstance()->showIncompleteUI(
        engine::autoreleased(new IncompleteLevelUpUI(context->getDummyAreaBase(), false)), panelName);
}
}
