/*
 * Defines KitchenMakerPanel's creation, icon, label and menu methods, whose bodies run the
 * NOT_BUILT_YET marker and return null, 0 or an empty list where a result is due. The panel's own
 * fields are not touched here.
 */
#include "Game/Kitchen/KitchenMakerPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

KitchenMakerPanel* KitchenMakerPanel::create(KitchenCookingLayer*)
{
    NOT_BUILT_YET;
    return nullptr;
}

KitchenMakerPanel::KitchenMakerPanel()
{
    NOT_BUILT_YET;
}

// m_cookbook and the entries of m_sprites are raw pointers, so destroying the panel frees the
// vector's storage but deletes neither the cookbook nor the sprites.
KitchenMakerPanel::~KitchenMakerPanel() = default;

void KitchenMakerPanel::onEnter()
{
    NOT_BUILT_YET;
}

void KitchenMakerPanel::onExit()
{
    NOT_BUILT_YET;
}

void KitchenMakerPanel::setCookingLayer(KitchenCookingLayer*)
{
    NOT_BUILT_YET;
}

// Gives 0 whether or not setCookbook() has stored a cookbook.
int KitchenMakerPanel::getCookbookId() const
{
    NOT_BUILT_YET;
    return 0;
}

void KitchenMakerPanel::setView(engine::Node*)
{
    NOT_BUILT_YET;
}

void KitchenMakerPanel::lazyLoadInfo()
{
    NOT_BUILT_YET;
}

void KitchenMakerPanel::updateState()
{
    NOT_BUILT_YET;
}

// The sprite is a reference to the caller's pointer, which keeps the value it came with.
void KitchenMakerPanel::trySetItemIcon(engine::Node*, engine::Sprite*&, StoreData*)
{
    NOT_BUILT_YET;
}

void KitchenMakerPanel::setItemIcon(engine::Node*, engine::Sprite*&, const char*, bool)
{
    NOT_BUILT_YET;
}

const std::vector<engine::Sprite*>& KitchenMakerPanel::getSpriteVec()
{
    NOT_BUILT_YET;
    // Static because the result is a reference: a plain local would be gone on return and leave it
    // dangling. One empty vector serves all panels.
    static std::vector<engine::Sprite*> none;
    return none;
}

engine::Label* KitchenMakerPanel::getMaterial1NumLabel() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Label* KitchenMakerPanel::getMaterial2NumLabel() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void KitchenMakerPanel::layoutMaterialNums()
{
    NOT_BUILT_YET;
}

void KitchenMakerPanel::enableMenu(bool)
{
    NOT_BUILT_YET;
}

// The default argument of 0 stands in the class declaration and must not be repeated here.
void KitchenMakerPanel::setMenuPriority(float)
{
    NOT_BUILT_YET;
}

void KitchenMakerPanel::disableMenuItemsForMaterial(int)
{
    NOT_BUILT_YET;
}

void KitchenMakerPanel::restoreMenuItemsForMaterial()
{
    NOT_BUILT_YET;
}

float KitchenMakerPanel::getMakerPanelWidth()
{
    NOT_BUILT_YET;
    return 0;
}

float KitchenMakerPanel::getMakerPanelHeight()
{
    NOT_BUILT_YET;
    return 0;
}

void KitchenMakerPanel::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
