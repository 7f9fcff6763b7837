/*
 * Loads the count panel from its layout file, restyles its texts and connects its pieces to a gift
 * slider. load() has to succeed first, since the other methods look up their nodes by tag below
 * the root that it stores. That root is a child of the loaded panel, and it is the panel that gets
 * centred and added to the owner. takeRoot() ends the connection, after which title and button
 * lookups find nothing.
 */
#include "Game/Goods/Barn/CountPanelLayout.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Goods/GiftBox/CGiftSlider.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"

using engine::Label;
using engine::Node;

namespace
{
enum Tag
{
    TagRoot = 0,
    TagTitle = 5,
    TagValue = 6,
    TagMin = 7,
    TagMax = 8,
    TagBar = 9,
    TagKnob = 10,
    TagMenu = 11,
    TagCard = 20
};

template <class T> T* find(Node* root, int tag)
{
    // Gives null for a null root, a missing tag or a node of another type, so calls can be nested.
    return root ? dynamic_cast<T*>(root->childByTag(tag)) : nullptr;
}
}

// The slider exists before load(), so getSlider() works at once. adopt() takes over the reference
// that new created.
CountPanelLayout::CountPanelLayout() : m_slider(engine::Ref<CGiftSlider>::adopt(new CGiftSlider)) {}

CountPanelLayout::~CountPanelLayout() = default;

bool CountPanelLayout::load(Node* owner, const engine::MenuHandler& pressed)
{
    Node* const panel = getApp()->getLayoutManager()->loadCCBLayout("storePannel.ccb", pressed);
    Node* const root = panel ? panel->childByTag(TagRoot) : nullptr;
    // Leaves before anything is added to the owner, so a failed load changes nothing there.
    if (!root)
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    panel->setPosition(window.width / 2, window.height / 2);
    owner->addChild(panel);
    m_root = root;

    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    if (auto* const title = find<Label>(root, TagTitle))
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
        title->setFontName(font.fontFile);
        title->setFontSize(static_cast<float>(font.size));
        title->setColor(font.color);
    }
    for (const int tag : {TagValue, TagMin, TagMax})
        if (auto* const label = find<Label>(root, tag))
            label->setFontSize(graphics.adjustedFontSize(12));
    if (const auto* const value = find<Label>(root, TagValue))
    {
        Label* const times = Label::create("x", "Futura-Medium", value->getFontSize());
        times->setColor({48, 76, 19});
        // The sign stands 8 adjusted units left of the number's position.
        times->setPosition(value->getPositionX() - graphics.adjustedX(8), value->getPositionY());
        root->addChild(times);
    }
    m_slider->setLabelMin(find<Label>(root, TagMin));
    m_slider->setLabelMax(find<Label>(root, TagMax));
    m_slider->setLabelCurr(find<Label>(root, TagValue));
    m_slider->setProgressFront(find<engine::Sprite>(root, TagBar));
    m_slider->setProgressButton(find<engine::Sprite>(root, TagKnob));
    // Comes last, when the slider has its labels and sprites. A piece that the layout lacks was
    // passed as null.
    m_slider->init();
    return true;
}

Node* CountPanelLayout::takeRoot()
{
    // Only the pointer is cleared here; the node stays attached to its parent.
    Node* const root = m_root;
    m_root = nullptr;
    return root;
}

void CountPanelLayout::setTitle(const std::string& text)
{
    if (auto* const title = find<Label>(m_root, TagTitle))
        title->setString(text);
}

// Needs a root, so call it after load() and before takeRoot(). In a panel of 200 by 100, an x of
// 0.5 puts the picture at (100, 60).
void CountPanelLayout::addIcon(engine::Sprite* icon, float x, int z)
{
    const engine::Size& room = m_root->getContentSize();
    icon->setPosition(x * room.width, 0.6f * room.height);
    if (Node* const card = m_root->childByTag(TagCard))
        card->setPosition(icon->getPosition());
    m_root->addChild(icon, z);
}

engine::MenuItemSprite* CountPanelLayout::getOkButton() const
{
    // The layout's buttons carry the Button values as tags within the menu.
    return find<engine::MenuItemSprite>(find<Node>(m_root, TagMenu), ButtonOk);
}

void CountPanelLayout::writeOnButton(const std::string& text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    if (engine::MenuItemSprite* const ok = getOkButton())
        menuItemAddFontAndSelected(text.c_str(), font.fontFile, font.size, ok, true, false);
}
