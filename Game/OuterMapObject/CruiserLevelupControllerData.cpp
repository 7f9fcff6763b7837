/*
 * Refills the cruiser's level-up context from a data document, in a fixed order: reset,
 * requirements, rewards, current level, and last the upgrade under way.
 */
#include "Game/OuterMapObject/CruiserLevelupController.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/OuterMapObject/CruiserLevelupContext.h"

void CruiserLevelupController::parseLevelUp(Zentik::IDataObject* document)
{
    // The check comes before clear(), so a missing document or one that isn't a dictionary leaves
    // the context with its earlier contents.
    if (!document || !document->isDictionary())
        return;
    constexpr int unknown = -1;
    m_context->clear();
    m_context->setLevel(unknown); // it may be another player's data
    Zentik::IDataObject* const upgrade = document->getObject("upgrade");
    // Without an "upgrade" dictionary the requirements stay as clear() left them, and parsing
    // still goes on with the steps below.
    if (upgrade && upgrade->isDictionary())
        m_context->parseLevelupConfig(upgrade->getObject("materials"));
    // Outside the check above, so `upgrade` may be null or something other than a dictionary here,
    // and parseLevelRewardData() has to cope with both.
    m_context->parseLevelRewardData(upgrade);
    // Set before "upgrading" is parsed, so that values from the document are applied after this 0
    // and aren't overwritten by it.
    m_context->setCurrentLevel(0);
    m_context->parseLevelupData(document->getObject("upgrading"));
}
