/*
 * Creates sprites at a scale that suits the device and works out scales for fitting pictures into
 * boxes.
 */
#include "Game/UI/Widget/CImageHelper.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/StoreData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"

#include <algorithm>

engine::Sprite* CImageHelper::spriteByContext(const char* file, float factor, bool resize)
{
    engine::Sprite* const sprite = file ? engine::Sprite::create(file) : nullptr;
    if (!sprite)
        return nullptr;
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    sprite->setScale(graphics->adjustedScale(1) / 2);
    // Changes the content size, not the scale: 100 by 80 with a factor of 0.5 becomes 50 by 40.
    if (resize && !graphics->isHDResolution())
        sprite->setContentSize({sprite->getContentSize().width * factor, sprite->getContentSize().height * factor});
    return sprite;
}

void CImageHelper::setScaleByContext(engine::Sprite* sprite, float scale)
{
    // Replaces the scale set before; in HD that one stays.
    if (sprite && !getApp()->getGraphicsContext()->isHDResolution())
        sprite->setScale(scale);
}

engine::Sprite* CImageHelper::loadFromPath(StoreData* item, float factor, const char* kind)
{
    if (!item || !kind)
        return nullptr;
    const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(item->getId(), false, kind);
    return path ? spriteByContext(path, factor, false) : nullptr;
}

float CImageHelper::getFittingScale(const engine::Sprite& picture, const engine::Size& box)
{
    const engine::Size& size = picture.getContentSize();
    // The tighter side decides: a picture of 200 by 50 in a box of 100 by 100 gives 0.5, not 2.
    // Sides below 1 count as 1, which avoids dividing by zero. Small pictures get a scale above 1.
    return std::min(box.width / std::max(1.f, size.width), box.height / std::max(1.f, size.height));
}
