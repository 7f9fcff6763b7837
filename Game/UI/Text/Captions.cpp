/*
 * Makes labels that fit the room a layout leaves, colours them and lays pictures behind them. A
 * caption gets its size from autofitString first, is created with it and coloured last, because
 * the outline's width depends on the size. wordsOf measures the words instead of the label's box;
 * addStrip gives that rectangle to makeStrip, which shares makeBack with makePaper. What
 * makeCaption, makeStrip and makePaper return has no parent yet, so the caller has to add it to a
 * node.
 */
#include "Game/UI/Text/Captions.h"

#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CUIContext.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Label;

namespace
{
Label* add(Label* label, engine::Node* node, const engine::Point& place, const engine::Color3B& color)
{
    if (!node)
        return nullptr;
    label->setPosition(place);
    setLetterColor(*label, color);
    node->addChild(label);
    return label;
}

/// What lies behind things, with this much more room. Without a parent.
engine::NineSliceSprite* makeBack(const engine::Rect& things, const char* frame, const engine::Rect& insets,
                                  const engine::Size& margins)
{
    engine::NineSliceSprite* const back = makeNineSlice(frame, insets);
    // The margins are totals for both sides: things of 100 by 20 with margins of 16 by 4 get a
    // back of 116 by 24.
    back->setContentSize({things.size.width + margins.width, things.size.height + margins.height});
    back->setPosition(things.midX(), things.midY());
    return back;
}
}

Label* makeCaption(const std::string& text, const CFontManager::fontConfig& font, const engine::Size& box,
                   engine::HorizontalAlignment alignment)
{
    const int size = Zentik::getEngine()->getUIContext()->autofitString(text.c_str(), box, font.fontFile, font.size);
    // The label takes the whole box as its dimensions, so the alignment works within the box even
    // when the text is much smaller.
    Label* const label =
        Label::create(text, font.fontFile, static_cast<float>(size), box, alignment, engine::VerticalAlignment::Center);
    setLetterColor(*label, font.color);
    return label;
}

Label* addCaption(engine::Node* area, const std::string& text, const CFontManager::fontConfig& font,
                  engine::HorizontalAlignment alignment)
{
    if (!area)
        return nullptr;
    const engine::Size& box = area->getContentSize();
    Label* const label = makeCaption(text, font, box, alignment);
    label->setPosition(box.width / 2, box.height / 2);
    area->addChild(label);
    return label;
}

Label* addCaption(engine::Node* node, const std::string& text, const CFontManager::fontConfig& font,
                  const engine::Point& place, float width)
{
    const int size = Zentik::getEngine()->getUIContext()->autofitString(text.c_str(), width, font.fontFile, font.size);
    // Without dimensions the label has no width to break lines at, so the size alone keeps it
    // within the width.
    return add(Label::create(text, font.fontFile, static_cast<float>(size)), node, place, font.color);
}

Label* addCaption(engine::Node* node, const std::string& text, const CFontManager::fontConfig& font,
                  const engine::Point& place, const engine::Size& box)
{
    const int size = Zentik::getEngine()->getUIContext()->autofitString(text.c_str(), box, font.fontFile, font.size);
    // The label gets the width, for breaking lines, but a height of 0: the box's height counts
    // only while the size is chosen.
    return add(Label::create(text, font.fontFile, static_cast<float>(size), {box.width, 0},
                             engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center),
               node, place, font.color);
}

void setLetterColor(Label& label, const engine::Color3B& color)
{
    constexpr float light = 160;
    constexpr engine::Color3B ink{74, 44, 18};
    // A share of the font size: at size 20 the outline is 1.2 wide. After a change of size the
    // colour has to be set again, as setFittedText does.
    constexpr float widthPart = 0.06f;
    label.setColor(color);
    // Brightness weighs green most and red next. White gives 255 and is outlined; brown {153, 51,
    // 0} gives about 69 and is not. A label that turns from light to dark loses its outline here.
    if (0.21f * color.r + 0.72f * color.g + 0.07f * color.b >= light)
        label.enableStroke(ink, widthPart * label.getFontSize());
    else if (label.isStrokeEnabled())
        label.disableStroke();
}

engine::Rect wordsOf(const Label& text)
{
    // The text is laid out again with the label's width but a height of 0, so the result is as
    // high as the lines and not as the box.
    const engine::Size words = engine::TextLayout({text.getString(),
                                                   text.getFontName(),
                                                   text.getFontSize(),
                                                   {text.getDimensions().width, 0},
                                                   text.getHorizontalAlignment()})
                                   .getTextSize();
    // Takes the label's position as the middle of its words: at (100, 50), words of 60 by 20 start
    // at (70, 40).
    return {text.getPosition() - engine::Point(words.width / 2, words.height / 2), words};
}

engine::NineSliceSprite& addStrip(Label& text)
{
    engine::NineSliceSprite* const strip = makeStrip(wordsOf(text));
    // makeStrip placed the strip in the coordinates of the label's parent. As a child of the label
    // it needs the label's own, so the position is set anew.
    strip->setPosition(middleOf(text));
    text.setCascadeOpacity(true);
    text.addChild(strip, -1);
    return *strip;
}

engine::NineSliceSprite* makeStrip(const engine::Rect& things)
{
    return makeBack(things, "allpanel05.png", {15, 14, 130, 2}, {adjusted(16), adjusted(4)});
}

engine::NineSliceSprite* makePaper(const engine::Rect& things)
{
    return makeBack(things, "panelui_taptips.png", {18, 18, 84, 54}, {adjusted(20), adjusted(7)});
}

void addGreenTitle(engine::Node* area, const char* text, float size)
{
    if (!area)
        return;
    CFontManager::fontConfig back = CFontManager::shareFontManager()->getPanelTitleFont(28, false);
    if (size > 0)
        back.size = static_cast<int>(Zentik::getEngine()->getGraphicsContext()->adjustedFontSize(size));
    // Copied once the size is settled, so that both layers have the same size and cover each
    // other. The colour from getPanelTitleFont is replaced in both.
    CFontManager::fontConfig front = back;
    back.color = {3, 118, 24};
    front.color = {146, 230, 59};
    engine::Node* const title = FX::createTitleStrokeFx(area, text, front, back);
    if (!title)
        return;
    title->setPosition(area->getContentSize().width / 2, area->getContentSize().height / 2);
    area->addChild(title);
}

void setFittedText(Label* label, const std::string& text, const CFontManager::fontConfig& font, float width)
{
    if (!label)
        return;
    // The size is measured with the font's file, but the label keeps the file it has, so the two
    // should agree.
    label->setFontSize(static_cast<float>(
        Zentik::getEngine()->getUIContext()->autofitString(text.c_str(), width, font.fontFile, font.size)));
    // The label keeps its colour, not the font's. Setting it again fits the outline to the new
    // size.
    setLetterColor(*label, label->getColor());
    label->setString(text);
}
