/*
 * Supplies the common part of a row for fishing gear: it loads the layout, fills in the name,
 * picture and captions, and finds parts and buttons by tag. A derived cell calls initWithGear
 * first and then adds what is its own. While the cell is on stage it observes the event named in
 * the constructor, and each post of it calls the virtual updateState.
 */
#include "Game/Fishing/Panels/FishingGearCell.h"

#include "Engine/Base/NotificationCenter.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/StoreData.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Size;

namespace
{
constexpr engine::Color3B brown = {137, 34, 17};

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}
}

Size FishingGearCell::getCellSize()
{
    return {hud::adjusted(315), hud::adjusted(60)};
}

FishingGearCell::FishingGearCell(const char* changeEvent) : m_changeEvent(changeEvent) {}

FishingGearCell::~FishingGearCell() = default;

// Returns false if the item, the layout or a required part is missing. The derived cell must then
// stop, since its later steps use these without a test.
bool FishingGearCell::initWithGear(StoreData* item, const engine::MenuHandler& onPressed, int nameSize)
{
    Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout(fishingFile("FishingSelectRodCell.ccbi"), this, nullptr, true);
    if (!item || !root)
        return false;
    m_item = item;
    m_root = root;
    root->setPosition(0, 0);
    addChild(root);
    setContentSize(root->getContentSize());
    // The change button, the picture holder and the in-use sign are checked once here. addButton,
    // for one, relies on the change button being there.
    MenuItemSprite* const change = getButton(ButtonChange);
    Node* const picture = getPart(PartPicture);
    if (!change || !picture || !getPart(PartInUseSign))
        return false;

    change->setTarget(onPressed);
    addCaptionTo(change, "Fishing_change");
    addCaption(getPart(PartInUseText), Zentik::localized("Fishing_in_use"), fonts().getBodyTextFont(false));
    CFontManager::fontConfig font = fonts().getItemNameFont(nameSize);
    font.color = brown;
    addCaption(getPart(PartName), item->getName(), font, engine::HorizontalAlignment::Left);

    const Size& size = picture->getContentSize();
    // The icon is a square of 80% of the holder's height. A holder 200 wide and 50 high gets an
    // icon of 40 at (20, 25).
    const float side = 0.8f * size.height;
    IconNode* const icon = IconNode::create({side, side});
    icon->setIcon(IconType_Item, item->getId());
    icon->setPosition(0.1f * size.width, 0.5f * size.height);
    picture->addChild(icon);
    m_icon = icon;
    return true;
}

// Observes just between onEnter and onExit, so a cell off the stage isn't called. A change posted
// in that time is not made up for here.
void FishingGearCell::onEnter()
{
    Node::onEnter();
    engine::NotificationCenter::instance()->addObserver({this, &FishingGearCell::updateState}, m_changeEvent);
}

void FishingGearCell::onExit()
{
    engine::NotificationCenter::instance()->removeObserver(this, m_changeEvent);
    Node::onExit();
}

int FishingGearCell::getItemId() const
{
    return m_item ? m_item->getId() : -1;
}

engine::MenuItem* FishingGearCell::getChangeBtn() const
{
    return getButton(ButtonChange);
}

void FishingGearCell::showInUse(bool inUse)
{
    hud::show(getPart(PartInUseSign), inUse);
    hud::show(getPart(PartInUseText), inUse);
}

Node* FishingGearCell::getPart(Part part) const
{
    return findNode(m_root.get(), {part});
}

// Buttons lie one level below the other parts, under the menu. A node of another type gives null,
// as a missing one does.
MenuItemSprite* FishingGearCell::getButton(Button button) const
{
    return dynamic_cast<MenuItemSprite*>(findNode(m_root.get(), {PartMenu, button}));
}

// Needs a finished initWithGear, for the menu and the change button. The new button takes the
// latter's place, so the caller has to see that they aren't shown together. Its tag is the Button
// value, by which getButton finds it later.
MenuItemSprite* FishingGearCell::addButton(Button button, const char* frame, const char* caption,
                                           const engine::MenuHandler& onPressed)
{
    Zentik::CTextureManager& textures = *getApp()->getTextureManager();
    // The normal and the pressed state get a sprite each, though the frame is the same, because a
    // node can have just one parent.
    MenuItemSprite* const item = MenuItemSprite::create(textures.spriteWithFrameNameSafe(frame),
                                                        textures.spriteWithFrameNameSafe(frame), nullptr, onPressed);
    item->setPosition(getChangeBtn()->getPosition());
    getPart(PartMenu)->addChild(item, 0, button);
    addCaptionTo(item, caption);
    return item;
}

void FishingGearCell::addCaptionTo(MenuItemSprite* button, const char* caption)
{
    constexpr int fontSize = 13;
    const CFontManager::fontConfig font = fonts().getButtonFont(fontSize);
    menuItemAddFontAndSelected(caption, font.fontFile, font.size, button, true, true);
}
