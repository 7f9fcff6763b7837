/*
 * Collects small helpers that panels call to make pictures and to measure. The picture helpers go
 * through the application's texture manager, which has a replacement for a missing frame, and the
 * measuring ones ask the graphics context, the director or the node itself. None of them keeps
 * state.
 */
#include "Game/UI/Widget/Pieces.h"

#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"

engine::Sprite* makeSprite(const char* frame)
{
    return getApp()->getTextureManager()->spriteWithFrameNameSafe(frame);
}

engine::NineSliceSprite* makeNineSlice(const char* frame, const engine::Rect& capInsets)
{
    using engine::NineSliceSprite;
    // Three attempts: the named frame with its insets, then the frame of makeSprite's picture
    // without insets, and at last a nine-slice with no frame.
    if (NineSliceSprite* const picture = NineSliceSprite::createWithFrameName(frame, capInsets))
        return picture;
    const engine::Sprite* const replacement = makeSprite(frame);
    NineSliceSprite* const picture = replacement ? NineSliceSprite::create(replacement->getDisplayFrame()) : nullptr;
    return picture ? picture : NineSliceSprite::create();
}

void addPagePicture(engine::Node& page)
{
    const engine::Size& size = page.getContentSize();
    // A square page counts as wide and gets web_page.png.
    engine::Sprite* const newspaper = makeSprite(size.height > size.width ? "web_page_tall.png" : "web_page.png");
    newspaper->setPosition(middleOf(page));
    page.addChild(newspaper);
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
    // The node's own scale and position play no part, so the result suits the position of a child:
    // 100 by 40 gives (50, 20).
    const engine::Size& size = node.getContentSize();
    return {size.width / 2, size.height / 2};
}
