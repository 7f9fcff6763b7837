/*
 * Swaps a node's picture for the one at the given path, or leaves a spinner when it can't be
 * loaded.
 */
#include "Game/Daily/Activities/BonusPicture.h"

#include "Engine/Render/Sprite.h"
#include "Game/UI/Fx/FX.h"

#include <algorithm>

void showBonusPicture(engine::Node* node, const std::string& path, const engine::Point& middle, const engine::Size& box,
                      int zOrder)
{
    constexpr int pictureTag = 10;
    engine::Sprite* const picture = path.empty() ? nullptr : engine::Sprite::create(path);
    if (!picture)
    {
        FX::addWaittingAnimation(node, middle.x, middle.y);
        return;
    }
    FX::delWaittingAnimation(node);
    // Without this, repeated calls would stack pictures under the same tag.
    node->removeChildByTag(pictureTag);
    const engine::Size& size = picture->getContentSize();
    // The smaller ratio keeps the proportions: 200x100 in a 100x80 box gives min(0.5, 0.8), so
    // 100x50.
    picture->setScale(std::min(box.width / size.width, box.height / size.height));
    picture->setPosition(middle);
    node->addChild(picture, zOrder, pictureTag);
}
