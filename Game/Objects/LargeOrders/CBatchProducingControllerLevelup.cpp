#include "Game/Objects/LargeOrders/CBatchProducingController.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

namespace
{
void save(const char* actionType, const char* method, engine::Dictionary* parameters)
{
    QMGameStateController::instance()->saveAction(nullptr, actionType, method, parameters, 0, 1, true);
}

void savePayment(engine::Dictionary* parameters)
{
    save("batchproduct_levelup", "level_up_batch_product", parameters);
}
}

// The level is how many batches may run at once. The panel has taken what the player pays.

void CBatchProducingController::levelupIfReady()
{
    if (m_context.getLevelupContext()->checkWillLevelup())
        m_context.getLevelupContext()->levelup();
}

bool CBatchProducingController::useGiftForLevelup(int itemId, int count)
{
    levelupIfReady();
    save("genericAction", "use_gift",
         actionParameters({{"id", std::to_string(itemId)}, {"num", std::to_string(count)}}));
    getApp()->getEventCenter()->sigGameEvent(QMEvent("use_gift", std::to_string(itemId)));
    tellPanel(itemId, count);
    return true;
}

bool CBatchProducingController::useBarnItemForLevelup(int itemId, int count)
{
    return putIn("use_barn", itemId, count);
}

bool CBatchProducingController::useLabStoreItemForLevelup(int itemId, int count)
{
    return putIn("use_sterilebox", itemId, count);
}

bool CBatchProducingController::putIn(const char* from, int itemId, int count)
{
    levelupIfReady();
    savePayment(actionParameters({{"type", from}, {"id", std::to_string(itemId)}, {"num", std::to_string(count)}}));
    tellPanel(itemId, count);
    return true;
}

bool CBatchProducingController::buyItemForLevelup(int itemId, int)
{
    levelupIfReady();
    savePayment(actionParameters({{"type", "spend_rc"}, {"item_id", std::to_string(itemId)}}));
    return true;
}

bool CBatchProducingController::buyItemForLevelup(int itemId, int, bool levelupNow)
{
    if (levelupNow)
        m_context.getLevelupContext()->levelup();
    savePayment(actionParameters({{"type", "spend_rc"}, {"item_id", std::to_string(itemId)}}));
    return true;
}

bool CBatchProducingController::levelupBySpendRC(int amount)
{
    CLevelupContext* const context = m_context.getLevelupContext();
    if (!context->canLevelup())
        return false;
    context->levelup();
    savePayment(actionParameters({{"type", "spend_all"}, {"rcCount", std::to_string(amount)}}));
    getApp()->getEventCenter()->sigGameEvent(QMEvent("default", "max_batch_num"));
    return true;
}

void CBatchProducingController::onLevelup()
{
    CBatchProducingLayer::updateUIOnLevelup();
}

int CBatchProducingController::itemConsumedInLevelUp(int itemId)
{
    return m_context.getLevelupContext()->itemConsumedInLevelUp(itemId);
}

// What the panel shows

std::string CBatchProducingController::getIconName() const
{
    return "Batch_panel6_0.png";
}

std::string CBatchProducingController::getName(bool asKey) const
{
    constexpr const char* key = "batch_production_name";
    return asKey ? key : Zentik::localized(key);
}

std::string CBatchProducingController::getLevelupTitle() const
{
    return Zentik::localized("batch_production_upgrade_title");
}

bool CBatchProducingController::isFeatureUnlocked() const
{
    return m_context.isUnlocked();
}
