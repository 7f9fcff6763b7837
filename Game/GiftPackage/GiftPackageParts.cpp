#include "Game/GiftPackage/GiftPackageParts.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Layer.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Application/GameApplication.h"
#include "Game/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"

using engine::Node;
using Zentik::localized;

engine::AnimationManager* addGiftPackageLayout(engine::Layer& panel, const char* layout)
{
    MaskLayer* const mask = MaskLayer::create();
    mask->setIsCloseButtonEnabled(false);
    panel.addChild(mask, -1);
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout(layout, &panel, &animations, true);
    if (!root)
        return nullptr;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    root->setPosition(window.width / 2, window.height / 2);
    panel.addChild(root);
    return animations;
}

void addGiftPackageTitle(Node* area, const char* key, float size)
{
    if (!area)
        return;
    CFontManager::fontConfig back = CFontManager::shareFontManager()->getPanelTitleFont(28, false);
    if (size > 0)
        back.size = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(size));
    CFontManager::fontConfig front = back;
    back.color = {3, 118, 24};
    front.color = {146, 230, 59};
    Node* const title = FX::createTitleStrokeFx(area, localized(key), front, back);
    title->setPosition(area->getContentSize().width / 2, area->getContentSize().height / 2);
    area->addChild(title);
}
