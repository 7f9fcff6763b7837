/*
 * Builds the common start of a gift code panel: a mask first, then a loaded layout centred in the
 * window, both as children of the panel.
 */
#include "Game/GiftPackage/GiftPackageParts.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Layer.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Application/GameApplication.h"

using engine::Node;

engine::AnimationManager* addGiftPackageLayout(engine::Layer& panel, const char* layout)
{
    MaskLayer* const mask = MaskLayer::create();
    mask->setIsCloseButtonEnabled(false);
    // The order -1 puts the mask behind the layout, which is added below without an order of its
    // own.
    panel.addChild(mask, -1);
    engine::AnimationManager* animations = nullptr;
    // The panel is passed as the owner of the layout, and the loader hands back the animation
    // manager through the third argument.
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout(layout, &panel, &animations, true);
    // By now the mask is already a child of the panel, and it stays there when null is returned.
    if (!root)
        return nullptr;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // Half of each side is the middle: a window of 960 by 640 gives the position 480, 320.
    root->setPosition(window.width / 2, window.height / 2);
    panel.addChild(root);
    return animations;
}
