#include "Game/OuterMapObject/CruiserLevelupController.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/OuterMapObject/CruiserLevelupContext.h"

void CruiserLevelupController::parseLevelUp(Zentik::IDataObject* document)
{
    if (!document || !document->isDictionary())
        return;
    m_context->clear();
    Zentik::IDataObject* const upgrade = document->getObject("upgrade");
    if (upgrade && upgrade->isDictionary())
        m_context->parseLevelupConfig(upgrade->getObject("materials"));
    m_context->parseLevelRewardData(upgrade);
    m_context->setCurrentLevel(0);
    m_context->parseLevelupData(document->getObject("upgrading"));
}
