/*
 * Shows one tab of a row as a picture with a divider at its lower edge. The constructor builds
 * both in the resting look, small and half transparent, and setIsSelected switches between that
 * and the chosen look. The tab's index has to be set before setIsSelected, because the divider
 * depends on it.
 */
#include "Game/Farm/Map/Editor/GameMapEditTypeCell.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"

#include <string_view>

namespace
{
constexpr float restingScale = 0.5f;
// Of 255, so about 70 percent.
constexpr int restingOpacity = 178;

engine::Node* makePicture(const char* name)
{
    // A name with "All" in it gets a written caption, any other the store sprite of that name.
    if (std::string_view(name).find("All") == std::string_view::npos)
        return getApp()->getTextureManager()->spriteWithFrameNameSafe(("store_" + std::string(name) + ".png").c_str());
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(10);
    engine::Label* const label = engine::Label::create(Zentik::localized("barn_tab1"), font.fontFile,
                                                       getApp()->getGraphicsContext()->adjustedScale(15));
    label->setColor({155, 75, 15});
    return label;
}

// The picture is kept as a plain node, so its real type is found out here. Other kinds of nodes
// stay unchanged.
void setOpacity(engine::Node* node, int opacity)
{
    const auto value = static_cast<unsigned char>(opacity);
    if (auto* const sprite = dynamic_cast<engine::Sprite*>(node))
        sprite->setOpacity(value);
    else if (auto* const label = dynamic_cast<engine::Label*>(node))
        label->setOpacity(value);
}
}

GameMapEditTypeCell::GameMapEditTypeCell(const char* name, int, const engine::Size& size) : m_picture(makePicture(name))
{
    setContentSize(size);
    m_picture->setPosition(size.width / 2, size.height / 2);
    m_picture->setScale(restingScale);
    setOpacity(m_picture, restingOpacity);
    addChild(m_picture);
    m_divider = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_move01.png");
    m_divider->setPosition(size.width / 2, 0);
    addChild(m_divider);
}

void GameMapEditTypeCell::setIsSelected(bool selected, int tabCount)
{
    constexpr float chosenScale = 0.8f;
    constexpr int opaque = 255;
    m_picture->setScale(selected ? chosenScale : restingScale);
    setOpacity(m_picture, selected ? opaque : restingOpacity);
    // The last tab has nothing to be divided from: of 5 tabs, the one with index 4 hides its
    // divider.
    m_divider->setVisible(m_tabIndex + 1 != tabCount);
}
