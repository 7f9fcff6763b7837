/*
 * Loads a layout with the panel as its owner and centres it in the window.
 */
#include "Game/UI/Panel/PanelLayout.h"

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Director.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Session/Application/GameApplication.h"

engine::Node* addPanelLayout(engine::Node& panel, const char* file, engine::Ref<engine::AnimationManager>& animations,
                             bool isFitted)
{
    engine::AnimationManager* manager = nullptr;
    engine::Node* const root = getApp()->getLayoutManager()->loadCCBILayout(file, &panel, &manager, isFitted);
    // Set before the check, so a failed load also replaces what the caller had there.
    animations = manager;
    if (!root || !manager)
        return nullptr;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // The anchor has to count, or the root's corner would land in the middle instead of its
    // centre. A window of 1000 by 600 gives (500, 300).
    root->setIgnoreAnchor(false);
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(window.width / 2, window.height / 2);
    panel.addChild(root);
    return root;
}
