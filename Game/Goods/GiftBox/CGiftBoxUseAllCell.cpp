/*
 * Builds a table cell with an icon and one button, and passes a press on to the gift box together
 * with the tab it was created for. Nothing is used here: useAll of the gift box asks the player
 * first.
 */
#include "Game/Goods/GiftBox/CGiftBoxUseAllCell.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

CGiftBoxUseAllCell* CGiftBoxUseAllCell::create(CGiftBoxLayerImp* giftBox, GIFT_TYPE type)
{
    return engine::make<CGiftBoxUseAllCell>(giftBox, type);
}

// Owner and tab are stored before the panel is built, so the button has both as soon as it exists.
// A failed base init skips the panel.
bool CGiftBoxUseAllCell::init(CGiftBoxLayerImp* giftBox, GIFT_TYPE type)
{
    m_giftBox = giftBox;
    m_type = type;
    return TableViewCell::init() && initPanel();
}

bool CGiftBoxUseAllCell::initPanel()
{
    constexpr int menuTag = 8080;
    // The panel is slightly larger than its background picture: 100 by 100 becomes 101 by 105.
    const engine::Size& picture = makeSprite("panel_Whitebackplane.png")->getContentSize();
    const engine::Size size(picture.width * 1.01f, picture.height * 1.05f);
    engine::Node* const panel = engine::Node::create();
    panel->setContentSize(size);
    panel->setAnchorPoint({0, 1});
    addChild(panel);

    engine::Sprite* const icon = makeSprite("icon_shouqu.png");
    icon->setPosition(0.5f * size.width, 0.6f * size.height);
    panel->addChild(icon);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    MenuItemLabelImage* const button = MenuItemLabelImage::create(
        Zentik::localized("giftbox_use_all"), font.fontFile, static_cast<float>(font.size),
        makeSprite("button_blue1.png"), makeSprite("button_blue1.png"), {this, &CGiftBoxUseAllCell::onMenuPressed});
    button->setPosition(0.5f * size.width, 0.2f * size.height);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(0, 0);
    menu->addChild(button);
    panel->addChild(menu, 0, menuTag);
    return true;
}

void CGiftBoxUseAllCell::onMenuPressed(engine::Object*)
{
    // A drag of the table that ends on the button must not count as a press.
    if (QMUtils::isParentScrollLayerMoved(this))
        return;
    playClick();
    m_giftBox->useAll(m_type);
}
