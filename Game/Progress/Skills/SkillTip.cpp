/*
 * Looks up the localized text of a key and puts its tip above the farm, unless the tip is null.
 */
#include "Game/Progress/Skills/SkillTip.h"

#include "Framework/Localization/Localized.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/UI/Tip/TipUiUtils.h"

void showSkillTip(const char* key)
{
    constexpr int aboveAll = 1000000000;
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized(key)))
        GameScene::sharedInstance()->addChild(tip, aboveAll);
}
