#include "Game/UI/Text/Captions.h"

#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CUIContext.h"
#include "Game/UI/Fx/FX.h"

using engine::Label;

namespace
{
Label* add(Label* label, engine::Node* node, const engine::Point& place, const engine::Color3B& color)
{
    if (!node)
        return nullptr;
    label->setPosition(place);
    label->setColor(color);
    node->addChild(label);
    return label;
}
}

Label* makeCaption(const std::string& text, const CFontManager::fontConfig& font, const engine::Size& box,
                   engine::HorizontalAlignment alignment)
{
    const int size = Zentik::getEngine()->getUIContext()->autofitString(text.c_str(), box, font.fontFile, font.size);
    Label* const label =
        Label::create(text, font.fontFile, static_cast<float>(size), box, alignment, engine::VerticalAlignment::Center);
    label->setColor(font.color);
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
    return add(Label::create(text, font.fontFile, static_cast<float>(size)), node, place, font.color);
}

Label* addCaption(engine::Node* node, const std::string& text, const CFontManager::fontConfig& font,
                  const engine::Point& place, const engine::Size& box)
{
    const int size = Zentik::getEngine()->getUIContext()->autofitString(text.c_str(), box, font.fontFile, font.size);
    return add(Label::create(text, font.fontFile, static_cast<float>(size), {box.width, 0},
                             engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center),
               node, place, font.color);
}

void addGreenTitle(engine::Node* area, const char* text, float size)
{
    if (!area)
        return;
    CFontManager::fontConfig back = CFontManager::shareFontManager()->getPanelTitleFont(28, false);
    if (size > 0)
        back.size = static_cast<int>(Zentik::getEngine()->getGraphicsContext()->adjustedFontSize(size));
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
    label->setFontSize(static_cast<float>(
        Zentik::getEngine()->getUIContext()->autofitString(text.c_str(), width, font.fontFile, font.size)));
    label->setString(text);
}
