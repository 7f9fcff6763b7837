/*
 * Turns each way of giving something towards a feature's next level into one payment record and
 * books it through pay(). That method gets the context from the derived class, raises the level
 * where the payment calls for it, and has the derived class tell the server. The entry points
 * differ in the texts they put into the record, in when the level may rise, and in whether the
 * open panel is told as well.
 */
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <algorithm>
#include <cstdlib>

namespace
{
constexpr const char* panelName = "IncompleteLevelUpUI";
constexpr const char* bought = "spend_rc";
}

IFeatureLevelupCallback::IFeatureLevelupCallback()
{
    // Only the base part exists at this moment, so whoever walks the list must not call a pure
    // virtual method of an entry that is still being built.
    mLevelUpCallBackVec->push_back(this);
}

IFeatureLevelupCallback::~IFeatureLevelupCallback()
{
    // The list holds bare pointers, so an entry left behind would dangle.
    std::vector<IFeatureLevelupCallback*>& all = *mLevelUpCallBackVec;
    const auto mine = std::find(all.begin(), all.end(), this);
    if (mine != all.end())
        all.erase(mine);
}

// Payments

engine::Dictionary* LevelupPayment::describe(const char* itemKey, const char* countKey) const
{
    // A payment for all carries no item key: an amount of 25 gives {"type": "spend_all",
    // "itemnum": "25"} under the default names.
    engine::Dictionary* const parameters = actionParameters({{"type", kind}, {countKey, std::to_string(count)}});
    if (!isForAll())
        parameters->setObject(engine::String::create(item), itemKey);
    return parameters;
}

bool IFeatureLevelupCallback::pay(const LevelupPayment& payment, Levelup levelup)
{
    // The reference keeps the context alive to the end, even if the feature lets go of it during
    // levelup().
    const engine::Ref<CLevelupContext> context(getPaidContext());
    if (!context)
        return false;
    // "3201" is a number above 0 and so counts as goods. "coins" and the names of events give 0,
    // and are therefore saved before the level can change.
    const bool isOfGoods = payment.isForAll() || std::atoi(payment.item.c_str()) > 0;
    const bool isSavedFirst = savesBeforeLevelup() || !isOfGoods;
    if (levelup == Levelup::WhenComplete)
        context->updateObtainedInfo(); // the panel may not have been open since
    if (isSavedFirst)
        savePayment(payment);
    if (levelup == Levelup::WhenComplete && context->checkWillLevelup())
    {
        // The next level may open a panel of its own.
        if (GameScene* const farm = GameScene::sharedInstance())
            farm->closeIncompleteUI(panelName);
        context->levelup();
    }
    else if (levelup == Levelup::Now)
        context->levelup();
    if (!isSavedFirst)
        savePayment(payment);
    // True says that the payment was booked, not that the level has risen.
    return true;
}

bool IFeatureLevelupCallback::putIn(const char* kind, int itemId, int count)
{
    if (!pay({kind, std::to_string(itemId), count}))
        return false;
    tellPanel(itemId, count);
    return true;
}

bool IFeatureLevelupCallback::useGiftForLevelup(int itemId, int count)
{
    if (!putIn("use_gift", itemId, count))
        return false;
    getApp()->getEventCenter()->sigGameEvent(QMEvent("use_gift", std::to_string(itemId), 1));
    return true;
}

bool IFeatureLevelupCallback::useBarnItemForLevelup(int itemId, int count)
{
    return putIn("use_barn", itemId, count);
}

bool IFeatureLevelupCallback::useLabStoreItemForLevelup(int itemId, int count)
{
    return putIn("use_sterilebox", itemId, count);
}

bool IFeatureLevelupCallback::buyItemForLevelup(int itemId, int count)
{
    return pay({bought, std::to_string(itemId), count});
}

bool IFeatureLevelupCallback::buyItemForLevelup(int itemId, int count, bool levelupNow)
{
    return pay({bought, std::to_string(itemId), count}, levelupNow ? Levelup::Now : Levelup::Not);
}

bool IFeatureLevelupCallback::usCoinsForLevelup(int coins)
{
    return pay({"use_basic", "coins", coins});
}

bool IFeatureLevelupCallback::skipEventByRc(const char* event, int missing)
{
    CLevelupContext* const context = getPaidContext();
    if (!event || !context)
        return false;
    // The skip has to be in the context before pay() asks whether the level is complete.
    context->skip(event, missing);
    return pay({bought, event, missing});
}

bool IFeatureLevelupCallback::levelupBySpendRC(int amount)
{
    const CLevelupContext* const context = getPaidContext();
    // An amount of 0 is valid: the panel passes it when nothing is left to pay. Levelup::Now then
    // raises the level without asking checkWillLevelup().
    return context && context->canLevelup() && pay({"spend_all", "", amount}, Levelup::Now);
}

void IFeatureLevelupCallback::tellPanel(int itemId, int count)
{
    getApp()->getEventCenter()->sigUseGiftToGear(std::to_string(itemId), count, 0, 0, 0);
}

int IFeatureLevelupCallback::itemConsumedInLevelUp(int itemId)
{
    CLevelupContext* const context = getPaidContext();
    return context ? context->itemConsumedInLevelUp(itemId) : 0;
}

// Steps that many features share

void IFeatureLevelupCallback::saveLevelup(const char* method, engine::Dictionary* parameters, int storyItem,
                                          int storyCount)
{
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", method, parameters, storyItem, storyCount,
                                                  true);
}

void IFeatureLevelupCallback::saveLevelup(const char* method, const LevelupPayment& payment, int level)
{
    // At level 5, paying for all gives stories item 1 with a count of 5, and the amount is left
    // out of the parameters.
    if (payment.isForAll())
        saveLevelup(method, actionParameters({{"type", payment.kind}}), 1, level);
    else
        saveLevelup(method, payment.describe("item_id", "item_num"));
}
