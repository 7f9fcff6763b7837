/*
 * Fits spoken text into a label and builds the paper with a tail that goes behind it, two
 * independent steps that a caller combines.
 */
#include "Game/UI/Tip/Speech.h"

#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/UI/CUIContext.h"
#include "Game/UI/Widget/Pieces.h"

void setSpeech(engine::Label& label, const std::string& text, const CFontManager::fontConfig& font,
               const engine::Size& room)
{
    // Measuring below reads the label's font size, so the fitted size must be set first. With a
    // room 300 wide and wrapped lines reaching 180, the label becomes 180 wide.
    const int size = Zentik::getEngine()->getUIContext()->autofitString(text.c_str(), room, font.fontFile, font.size);
    label.setFontName(font.fontFile);
    label.setFontSize(static_cast<float>(size));
    label.setColor(font.color);
    label.setHorizontalAlignment(engine::HorizontalAlignment::Left);
    label.setDimensions({engine::Label::measure(text, font.fontFile, label.getFontSize(), room.width).width, 0});
    label.setString(text);
}

engine::NineSliceSprite* makeSpeechPaper(const engine::Sprite& picture, const engine::Size& size)
{
    // The picture must exceed 40 both ways to leave a middle to stretch: 100 by 60 leaves 60 by
    // 20.
    constexpr float corner = 20;
    const engine::Size& whole = picture.getContentSize();
    engine::NineSliceSprite* const paper = engine::NineSliceSprite::create(
        picture.getDisplayFrame(), {corner, corner, whole.width - 2 * corner, whole.height - 2 * corner});
    paper->setContentSize(size);
    engine::Sprite* const tail = makeSprite("speech_tail.png");
    tail->setAnchorPoint({0.9f, 0.5f}); // the rest covers the paper's outline
    tail->setPosition(0, size.height / 2);
    paper->addChild(tail);
    return paper;
}
