#include "Game/UI/Widget/Pieces.h"

#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Application/GameApplication.h"

engine::Sprite* makeSprite(const char* frame)
{
    return getApp()->getTextureManager()->spriteWithFrameNameSafe(frame);
}

float adjusted(float length)
{
    return getApp()->getGraphicsContext()->adjustedScale(length);
}

engine::Size getWindow()
{
    return engine::Director::instance()->getWindowSize();
}

engine::Point middleOf(const engine::Node& node)
{
    const engine::Size& size = node.getContentSize();
    return {size.width / 2, size.height / 2};
}
