#include "Game/UI/Text/Captions.h"

#include "Engine/Text/Label.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/UI/CUIContext.h"

using engine::Label;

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
