/*
 * Lets the number of batches that may run at once be raised, by giving the common level-up code
 * the context, the texts and the icon of this feature. A payment is turned into an action for the
 * server state, and a new level has the list in the HUD rebuilt.
 */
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
}

// The level is how many batches may run at once.

CLevelupContext* CBatchProducingController::getPaidContext() const
{
    return m_context.getLevelupContext();
}

void CBatchProducingController::savePayment(const LevelupPayment& payment)
{
    const std::string kind = payment.kind;
    const std::string count = std::to_string(payment.count);
    // A gift is saved as a general action and ends here, so neither the level-up action nor the
    // event below follows.
    if (kind == "use_gift")
        return save("genericAction", "use_gift", actionParameters({{"id", payment.item}, {"num", count}}));
    // The first match wins: a payment for all sends its kind and count even if the kind is
    // spend_rc, a spend_rc for one item sends that item, and other payments describe themselves.
    save("batchproduct_levelup", "level_up_batch_product",
         payment.isForAll()   ? actionParameters({{"type", kind}, {"rcCount", count}})
         : kind == "spend_rc" ? actionParameters({{"type", kind}, {"item_id", payment.item}})
                              : payment.describe("id", "num"));
    if (payment.isForAll())
        getApp()->getEventCenter()->sigGameEvent(QMEvent("default", "max_batch_num"));
}

void CBatchProducingController::onLevelup()
{
    // The capacity follows the level, so the list needs more cells.
    CBatchProducingLayer::updateUIOnLevelup();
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
