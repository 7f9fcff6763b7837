/*
 * Builds a card for one farm sign out of a shared template node, and lets the player choose the
 * sign or learn that it needs a higher VIP level. setTemplateCell must come before create, because
 * init copies the template's parts into the cell and fails without one. A locked card gets a
 * CellShadowLayer that turns a tap into the VIP panel. On an open card the button leads to an
 * alert, and its OK goes through clickedButtonAtIndex to VipManager. VipManager's farmSignChanged
 * signal then keeps the marks of all living cells in step.
 */
#include "Game/Settings/SignListCell.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Node;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
// The tags from 6 to 10 must match those in the template, where the parts are looked up by them;
// the copies carry them on. 100 and 101 belong to nodes that init makes itself and must find again
// to replace them.
enum Tag
{
    PictureArea = 6,
    ChooseMenu = 7,
    ChooseButton = 8,
    Lock = 9,
    Mark = 10,
    Picture = 100,
    Shadow = 101
};

// One template serves all cells. The Ref keeps it alive until setTemplateCell puts another node,
// or null, in its place.
engine::Ref<Node>& getTemplate()
{
    static engine::Ref<Node> node;
    return node;
}
}

// The shade over a locked sign

CellShadowLayer* CellShadowLayer::create(const engine::Color4B& color, float width, float height)
{
    auto* const layer = new CellShadowLayer;
    const bool isReady = layer->initWithColor(color, {width, height});
    layer->setTouchMode(engine::TouchMode::OneByOne);
    layer->setTouchEnabled(true);
    return engine::autoreleased(layer, isReady);
}

bool CellShadowLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // The list can scroll part of a card out of view. Testing the layer's bounds alone would also
    // accept a touch on that hidden part.
    if (!containsTouchLocation(touch, this) || !engine::ScrollView::isUnclipped(this, GameUtil::touchPoint(touch)))
        return false;
    m_isPressed = true;
    m_start = GameUtil::touchPoint(touch);
    return true;
}

// A move doesn't rule out a tap by itself; ccTouchEnded also asks how far the finger got from
// m_start.
void CellShadowLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (containsTouchLocation(touch, this))
        m_hasMoved = true;
}

void CellShadowLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // A finger is rarely quite still, so a shift of less than 5 adjusted units still counts as a
    // tap.
    const bool isDrag =
        m_hasMoved && GameUtil::touchPoint(touch).distance(m_start) >= getApp()->getGraphicsContext()->adjustedX(5);
    const bool isTap = m_isPressed && !isDrag;
    // This clears both flags for the next touch, so isTap has to be worked out before it.
    ccTouchCancelled(touch, event);
    if (isTap)
        VipManager::instance()->showMoreVipLevelPanel();
}

void CellShadowLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    m_isPressed = false;
    m_hasMoved = false;
}

// The template

void SignListCell::setTemplateCell(Node* cell)
{
    getTemplate() = cell;
}

// An empty size comes back as long as no template is set.
Size SignListCell::getTemplateCellSize()
{
    return getTemplate() ? getTemplate()->getContentSize() : Size();
}

// Runs once for a cell, as init calls it only while m_content is empty. Parts that the template
// lacks stay null, and the other methods test for that.
bool SignListCell::copyTemplate()
{
    const Node* const model = getTemplate().get();
    if (!model)
        return false;
    Node* const content = Node::create();
    content->setContentSize(model->getContentSize());
    addChild(content, 0, model->getTag());
    m_content = content;

    if (const Node* const area = model->childByTag(PictureArea))
    {
        // The template's node only gives place and size; the visible card is a new nine-slice
        // panel.
        auto* const picture = makeNineSlice("expanding_panel1.png");
        picture->setContentSize(area->getContentSize());
        picture->setPosition(area->getPosition());
        content->addChild(picture, 0, PictureArea);
        m_picture = picture;
    }
    if (const Node* const menu = model->childByTag(ChooseMenu))
        addChooseButton(*menu);
    m_lock = addCopy(Lock);
    m_mark = addCopy(Mark);
    return true;
}

void SignListCell::addChooseButton(const Node& model)
{
    auto* const menu = engine::Menu::create();
    menu->setPosition(model.getPosition());
    m_content->addChild(menu, 0, ChooseMenu);
    m_menu = menu;
    // The cast gives null both for a missing child and for one that isn't a menu item. The menu
    // then stays empty but still exists, which setSelect needs in order to move the mark.
    const auto* const place = dynamic_cast<const engine::MenuItem*>(model.childByTag(ChooseButton));
    if (!place)
        return;
    auto* const button = engine::MenuItemSprite::create(makeSprite("button_green1.png"), makeSprite("button_gray1.png"),
                                                        makeSprite("button_green1.png"),
                                                        engine::MenuHandler(this, &SignListCell::onMenuSelect));
    button->setPosition(place->getPosition());
    button->setEnabled(place->isEnabled());
    const Size& size = button->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(16);
    addCaption(button, localized("vip_select"), {font.fontFile, font.size, {255, 255, 255}},
               {size.width / 2, size.height / 2}, 0.8f * size.width);
    menu->addChild(button, 0, ChooseButton);
}

// Expects the template and m_content to be there, which copyTemplate has seen to. Null when the
// template has no such child or it isn't a sprite.
Sprite* SignListCell::addCopy(int tag)
{
    auto* const model = dynamic_cast<Sprite*>(getTemplate()->childByTag(tag));
    if (!model)
        return nullptr;
    Sprite* const copy = GameUtil::deepCopyFromSprite(model, false);
    copy->setPosition(model->getPosition());
    m_content->addChild(copy, 0, tag);
    return copy;
}

// The cell

SignListCell* SignListCell::create(CSettingChangeNameLayer* owner, int signId, bool selected, int unlockLevel,
                                   int vipLevel)
{
    auto* const cell = new SignListCell;
    return engine::autoreleased(cell, cell->init(owner, signId, selected, unlockLevel, vipLevel));
}

SignListCell::SignListCell()
{
    VipManager::instance()->farmSignChanged.connect(this, &SignListCell::onFarmSignChanged);
}

SignListCell::~SignListCell() = default;

// May run again on the same cell for another sign: the copied parts stay, while the picture and
// the shade are removed and made anew.
bool SignListCell::init(CSettingChangeNameLayer*, int signId, bool selected, int unlockLevel, int vipLevel)
{
    if (!m_content && !copyTemplate())
        return false;
    m_signId = signId;
    if (m_picture)
    {
        m_picture->removeChildByTag(Picture);
        const Size& area = m_picture->getContentSize();
        Sprite* const sign = makeSprite(VipManager::instance()->getSignImagePath(signId).c_str());
        const Size& size = sign->getContentSize();
        // The smaller factor keeps the proportions and fits both limits. In an area of 200 by 240,
        // a sign of 100 by 100 gets min(1.6, 1.2) = 1.2 and is 120 high. Centred at 180, it fills
        // the upper half and leaves the lower one free.
        sign->setScale(std::min(0.8f * area.width / size.width, 0.5f * area.height / size.height));
        sign->setPosition(0.5f * area.width, 0.75f * area.height);
        m_picture->addChild(sign, 0, Picture);
    }

    // Reaching the level is enough: with an unlockLevel of 3, level 2 is locked and level 3 is
    // open.
    const bool isLocked = vipLevel < unlockLevel;
    m_content->removeChildByTag(Shadow);
    if (m_lock)
        m_lock->setVisible(isLocked);
    if (isLocked)
    {
        const Size& size = m_content->getContentSize();
        // The layer itself is fully transparent and only catches taps; the rounded panel inside it
        // does the darkening.
        CellShadowLayer* const shadow = CellShadowLayer::create({0, 0, 0, 0}, size.width, size.height);
        if (m_picture)
        {
            auto* const shade = makeNineSlice("expanding_panel1.png"); // as round as the card
            shade->setContentSize(m_picture->getContentSize());
            shade->setPosition(m_picture->getPosition());
            shade->setColor({0, 0, 0});
            shade->setOpacity(150);
            shadow->addChild(shade);
        }
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
        addCaption(shadow, getApp()->getLocalizationManager()->getStringWithInt("vip_tips_unlock", unlockLevel),
                   {font.fontFile, font.size, {255, 255, 255}}, {size.width / 2, size.height / 2}, size * 0.8f);
        m_content->addChild(shadow, 0, Shadow);
    }
    // Has to follow the change to m_lock, since setSelect reads the lock's visibility to decide
    // whether the button works.
    setSelect(selected);
    return true;
}

// A selected sign shows the mark in place of the button. Otherwise the button shows, but it is
// enabled only if the sign isn't locked. Without a lock sprite the sign counts as open.
void SignListCell::setSelect(bool selected)
{
    if (!m_menu || !m_mark)
        return;
    const bool isLocked = m_lock && m_lock->isVisible();
    m_menu->setVisible(!selected);
    m_menu->setEnabled(!selected && !isLocked);
    m_mark->setVisible(selected);
}

// Each cell compares the id with its own. If 7 is announced, cell 7 gets the mark and cell 4 loses
// it.
void SignListCell::onFarmSignChanged(int signId)
{
    setSelect(signId == m_signId);
}

// Changes nothing yet: the cell is the alert's delegate and waits for clickedButtonAtIndex.
void SignListCell::onMenuSelect(engine::Object*)
{
    GameScene::sharedInstance()->addChild(
        QMAlertWindow::create(localized("choose_farm_sign_dialog"), this, localized("OK"), localized("cancel")), 100);
}

void SignListCell::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    if (index != AlertButtonOk)
        return;
    // The mark moves onto this cell at once, before VipManager hears of the choice.
    setSelect(true);
    VipManager::instance()->ChangeSelFarmSign(m_signId);
}
