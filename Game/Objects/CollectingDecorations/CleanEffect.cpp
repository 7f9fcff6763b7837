/*
 * Loads the cleaning animation from the layout cache, centres it on a picture and hands its
 * animation manager to the caller, who starts the sequences.
 */
#include "Game/Objects/CollectingDecorations/CleanEffect.h"

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>
#include <cmath>

engine::Node* addCleanEffect(engine::Node* picture, engine::AnimationDelegate* delegate,
                             engine::Ref<engine::AnimationManager>& animations)
{
    constexpr float smallest = 0.75f;
    engine::AnimationManager* loaded = nullptr;
    engine::Node* const effect =
        picture ? getApp()->getLayoutManager()->loadCCBILayoutFromCache("cleandec.ccbi", nullptr, &loaded) : nullptr;
    if (!effect || !loaded)
        return nullptr;
    const engine::Size& size = picture->getContentSize();
    const float largerSide = std::floor(std::max(size.width, size.height));
    effect->setAnchorPoint({0.5f, 0.5f});
    effect->setPosition(size.width / 2, size.height / 2);
    // Only the effect's height counts: a picture of 200 by 120 over an effect 100 high gives 2,
    // one of 50 by 40 gives 0.5 and is raised to 0.75. The inner maximum keeps a height of 0 from
    // dividing.
    effect->setScale(std::max(smallest, largerSide / std::max(1.0f, effect->getContentSize().height)));
    picture->addChild(effect);
    loaded->setDelegate(delegate);
    animations = loaded;
    return effect;
}
