/*
 * Builds a list cell for one suggested player: avatar with level, name, and a button that passes
 * the player on to the neighbour controller. Name and level are copied when the cell is
 * constructed, while the player is held by a weak reference and not kept alive by the cell. node
 * is the way in, as it checks for null before init, which reads the picture straight from the
 * player. Lists can ask for the size of a cell without having a player.
 */
#include "Game/Players/Neighbours/Adding/RandomPlayerCell.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/PlayerIconSprite.h"

using engine::Label;
using engine::Node;
using engine::Size;

namespace
{
enum Part : int
{
    PartAvatarFrame = 10,
    PartAvatar = 11, ///< in the frame
    PartLevel = 12,  ///< in the frame
    PartName = 20,
    PartMenu = 30
};
constexpr int addButton = 1;
constexpr const char* layout = "neighbourRandomPlayer.ccb";

// The place is given as a share of the area and not in points: 0.45 and 0.5 in an area of 40 by 20
// put the label's position at 18, 10.
void addLabel(Node& area, const std::string& text, const CFontManager::fontConfig& font, const engine::Point& place)
{
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    label->setPosition(place.x * area.getContentSize().width, place.y * area.getContentSize().height);
    area.addChild(label);
}
}

RandomPlayerCell* RandomPlayerCell::node(PlayerData* player)
{
    auto* const cell = new RandomPlayerCell(player);
    // With no player, init is not run at all, and the result is the same as for a cell that failed
    // to build.
    return engine::autoreleased(cell, player && cell->init());
}

RandomPlayerCell::RandomPlayerCell(PlayerData* player) : m_player(player)
{
    if (!player)
        return;
    m_name = player->getName();
    m_level = player->getLevel();
}

bool RandomPlayerCell::init()
{
    Node* const root =
        Layer::init() ? getApp()->getLayoutManager()->loadCCBLayout(layout, {this, &RandomPlayerCell::onMenuPressed})
                      : nullptr;
    // The menu is the one part the cell cannot do without. Avatar, level, name and caption are
    // each left out if the layout lacks their place.
    const auto* const menu = root ? dynamic_cast<engine::Menu*>(root->childByTag(PartMenu)) : nullptr;
    if (!menu)
        return false;
    addChild(root);
    setContentSize(root->getContentSize());

    CFontManager& fonts = *CFontManager::shareFontManager();
    if (Node* const frame = root->childByTag(PartAvatarFrame))
    {
        PlayerIconSprite* const avatar =
            PlayerIconSprite::create(m_player->getPic(), m_player->getPicFileName(), frame);
        // The holder in the layout serves only as a measure for the picture; without it the avatar
        // keeps its own size.
        if (const Node* const holder = frame->childByTag(PartAvatar); holder && avatar)
            avatar->setTargetSize(holder->getContentSize());
        if (Node* const level = frame->childByTag(PartLevel))
            addLabel(*level, std::to_string(m_level), fonts.getStatNumberFont(10), {0.45f, 0.5f});
    }
    if (Node* const name = root->childByTag(PartName))
    {
        const CFontManager::fontConfig font = fonts.getUserNameFont();
        // The name is cut to the width of its area, measured with the same font and size it is
        // drawn with. A different font here would let long names run over or be cut too early.
        addLabel(*name,
                 getApp()->getUIContext()->ellipsisUTF8String(m_name.c_str(), name->getContentSize().width,
                                                              font.fontFile, font.size),
                 font, {0.5f, 0.5f});
    }
    if (auto* const item = dynamic_cast<engine::MenuItemSprite*>(menu->childByTag(addButton)))
    {
        const CFontManager::fontConfig font = fonts.getButtonFont(13);
        menuItemAddFontAndSelected(Zentik::localized("neighbor_cell_button_add"), font.fontFile, font.size, item, true,
                                   false);
    }
    return true;
}

// Loads the whole layout just to measure it and does not keep it, so a list does better to ask
// once than for each cell. The size is empty if the layout cannot be loaded.
Size RandomPlayerCell::getRandomPlayerSize()
{
    const Node* const root = getApp()->getLayoutManager()->loadCCBLayout(layout, {});
    return root ? root->getContentSize() : Size();
}

std::string RandomPlayerCell::getPlayerUid() const
{
    // The player may be gone while the cell is still in the list, hence the check.
    return m_player ? m_player->getUid() : "";
}

void RandomPlayerCell::onMenuPressed(engine::Object* sender)
{
    // A finger that dragged the list and came up over the button did not mean to press it. The
    // check comes before the sound, so dragging stays silent.
    if (QMUtils::isParentScrollLayerMoved(this))
        return;
    playClick();
    const auto* const item = dynamic_cast<Node*>(sender);
    if (item && item->getTag() == addButton)
        controllers()->getNeighborController()->addRandomPlayer(m_player.get());
}
