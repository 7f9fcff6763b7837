/*
 * Keeps one banner on a HUD node, found again by its tag; show clears the old one even if no new
 * tip can be made.
 */
#include "Game/HUD/ModeTip.h"

#include "Engine/Scene/Node.h"
#include "Framework/Localization/Localized.h"
#include "Game/UI/Tip/TipUiUtils.h"

namespace
{
// Must differ from the tags of the HUD's other children, or remove could take one of those.
constexpr int tag = 20190502;
}

void modeTip::show(engine::Node* hud, const char* key)
{
    remove(hud);
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized(key)))
        hud->addChild(tip, 0, tag);
}

void modeTip::remove(engine::Node* hud)
{
    hud->removeChildByTag(tag);
}
