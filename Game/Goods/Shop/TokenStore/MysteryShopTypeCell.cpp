/*
 * Gives a cell of the class list its icon and title by looking up the kind in a fixed table.
 * create builds the cell and lets the result of init decide what autoreleased makes of it.
 */
#include "Game/Goods/Shop/TokenStore/MysteryShopTypeCell.h"

#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"

// The unnamed bool has no effect; only the kind, the lock and the two nodes reach the constructor.
MysteryShopTypeCell* MysteryShopTypeCell::create(const std::string& kind, bool, bool locked, engine::Node* normal,
                                                 engine::Node* selected)
{
    auto* const cell = new MysteryShopTypeCell(kind, locked, normal, selected);
    return engine::autoreleased(cell, cell->init());
}

bool MysteryShopTypeCell::initIcon()
{
    constexpr struct
    {
        const char* kind;
        const char* icon;
        const char* title;
    } faces[] = {{"general", "icon_coins.png", "store_general_tab"},
                 {"yellow", "stor_icon_mystery2.png", "store_yellow_mystoken_tab"},
                 {"blue", "stor_icon_mystery3.png", "store_blue_mystoken_tab"},
                 {"purple", "stor_icon_mystery5.png", "store_purple_mystoken_tab"},
                 {"red", "stor_icon_mystery4.png", "store_red_mystoken_tab"},
                 {"festival", "Icon_festival_1007.png", "store_festival_mystoken_tab"},
                 {"cruisers", "stor_icon_mystery7.png", "store_cruisers_mystoken_tab"},
                 {"vip", "panel_vip_1.png", "vip_store_tab"}};
    // Both nodes and a kind are required. The kind named "empty" is a valid cell that simply gets
    // no face.
    if (m_className.empty() || !m_normal || !m_selected)
        return false;
    if (m_className == "empty")
        return true;
    // Loaded for each named kind and before showFace, so that an icon from this sheet can be
    // found.
    getApp()->getTextureManager()->loadTextureSheet("Icon_festival.plist");
    for (const auto& face : faces)
        if (m_className == face.kind)
        {
            showFace(face.icon, face.title);
            return true;
        }
    // "green" has no row in the table and gets its face here, as does any kind the table doesn't
    // know.
    showFace("stor_icon_mystery1.png", "store_green_mystoken_tab");
    return true;
}
