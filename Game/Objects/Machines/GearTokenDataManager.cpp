/*
 * Finds out whether a machine's product comes from one of the extra tokens listed for that
 * machine, and whether the token has been used. The used tokens are forgotten through the player
 * change hook, so they don't carry over.
 */
#include "Game/Objects/Machines/GearTokenDataManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/StoreData.h"
#include "Library/Util/Lasting.h"

GearTokenDataManager* GearTokenDataManager::getInstance()
{
    static Zentik::Lasting<GearTokenDataManager> one;
    return one.get();
}

bool GearTokenDataManager::isAdditionProduct(int gearId, int productId, int& tokenId) const
{
    const GlobalData* const catalogue = GlobalData::instance();
    StoreData* const gear = catalogue->getStoreData(gearId);
    if (!gear)
        return false;
    for (engine::Object* const id : *gear->get_all_additionTokens())
    {
        // Entries that aren't text or that the catalogue doesn't know are skipped. The first match
        // wins, and tokenId is written only then.
        const auto* const text = dynamic_cast<engine::String*>(id);
        const StoreData* const token = text ? catalogue->getStoreData(text->text()) : nullptr;
        if (!token || token->getIntValue("product_id") != productId)
            continue;
        tokenId = token->getId();
        return true;
    }
    return false;
}

bool GearTokenDataManager::isAdditionProductButNotUsed(int gearId, int productId) const
{
    int token = 0;
    return isAdditionProduct(gearId, productId, token) && !isTokenUsed(token);
}

static const OnPlayerChange forgetTokens([] { GearTokenDataManager::getInstance()->clear(); });
