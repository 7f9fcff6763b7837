/*
 * Draws a cell for a close friend, a gift receiver or the add button, and answers its presses. The
 * displayed level, the gift limit and the second confirmation all start from the player's relation
 * points, which the controller turns into a level, so the cell keeps no copy of that level. Which
 * button a neighbour's cell carries follows from getConfirmType, which is asked again after each
 * confirmation.
 */
#include "Game/Players/Neighbours/ListPanel/CloseFriendCell.h"

#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayerManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Neighbours/Adding/CAddCloseFriendLayer.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/ListPanel/CConfirmWindow.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/HudTip.h"

#include <string_view>

using engine::Node;

namespace
{
// onMenuPressed tells the buttons apart by these tags. One button can change its role, as
// refreshButton passes dressButton either ButtonConfirm or ButtonVisit.
enum Button : int
{
    ButtonAdd = 1,
    ButtonVisit = 2,
    ButtonSend = 7,
    ButtonConfirm = 8
};
// Both the cell size and the body come from this one layout, so the two agree.
constexpr const char* layout = "neighborcell01.ccbi";

CNeighborController* controller()
{
    return controllers()->getNeighborController();
}
}

CloseFriendCell* CloseFriendCell::create(CellType type, PlayerData* player, int requiredLevel)
{
    // Type and player must be set before init, because its steps read both to decide what to show.
    auto* const cell = new CloseFriendCell(requiredLevel);
    cell->setCellType(type);
    cell->setNeighborData(player);
    return engine::autoreleased(cell, cell->init());
}

CloseFriendCell::CloseFriendCell(int requiredLevel) : m_requiredLevel(requiredLevel) {}

engine::Size CloseFriendCell::getCellSize()
{
    return findCellSize(layout);
}

bool CloseFriendCell::init()
{
    // The base class goes first, since the other two need members that are assigned from the
    // layout. The first failure ends the set-up.
    if (!NeighborCellBase::init() || !showCloseLevel() || !showProgress())
        return false;
    // What follows concerns gift receivers only: their property icons are hidden, and those below
    // the required level are greyed out.
    if (getCellType() != CellTypeGiftReceiver)
        return true;
    for (Node* const icon :
         std::initializer_list<Node*>{m_treeSprite.get(), m_wheelSprite.get(), m_fertilizerSprite.get(),
                                      m_marketSprite.get(), m_drumstickSprite.get(), m_brushSprite.get()})
        icon->setVisible(false);
    coverIfTooDistant();
    return true;
}

bool CloseFriendCell::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    // Members of another target are refused. Names that this class doesn't know go on to the base
    // class, so a new member needs a branch here.
    if (target != this)
        return false;
    const std::string_view member = name;
    if (member == "closeFriendTreeSp")
        takeMember(m_treeSprite, node, name);
    else if (member == "FortuneWheelSp")
        takeMember(m_wheelSprite, node, name);
    else if (member == "ExpLabel")
        takeMember(m_progress, node, name);
    else if (member == "CloseFriendIcon")
        takeMember(m_friendIcon, node, name);
    else
        return NeighborCellBase::onAssignCCBMemberVariable(target, name, node);
    return true;
}

bool CloseFriendCell::initCellBg()
{
    return loadBody(layout);
}

bool CloseFriendCell::initAvatar()
{
    if (!NeighborCellBase::initAvatar())
        return false;
    // The add cell has its frame in the middle: in a body 200 wide it moves to x 100, while its
    // height stays.
    if (getCellType() == CellTypeAdd)
        m_avatarFrame->setPosition(m_cellBody->getContentSize().width / 2, m_avatarFrame->getPosition().y);
    return true;
}

bool CloseFriendCell::showCloseLevel()
{
    if (!m_friendIcon)
        return false;
    const PlayerData* const player = getNeighborData();
    // Having nobody to show isn't a failure; the icon stays as it is.
    if (getCellType() == CellTypeAdd || !player)
        return true;
    const int level = controller()->getCloseFriendLevel(player->getRelationExp());
    // Below level 1 the icon turns grey and gets no number. From level 1 on the number stands on
    // it in white.
    if (level < 1)
        FX::recursiveSetGrayMode(m_friendIcon, true);
    else if (engine::Label* const label = addCaption(m_friendIcon, std::to_string(level),
                                                     CFontManager::shareFontManager()->getBodyTextFont(false)))
        setLetterColor(*label, {255, 255, 255});
    return true;
}

bool CloseFriendCell::showProgress()
{
    if (!m_progress)
        return false;
    const PlayerData* const player = getNeighborData();
    if (getCellType() == CellTypeAdd || !player)
        return true;
    // The controller fills in both. With a span of 100 and 30 missing, the label reads 70/100.
    int span = 0;
    int missing = 0;
    controller()->getNextCloseFriendLevel(player->getRelationExp(), span, missing);
    m_progress->setString(std::to_string(span - missing) + "/" + std::to_string(span));
    // Has to follow setString, since the width depends on the text. For a label anchored at its
    // centre this keeps the left edge at 0: one 60 wide goes to x 30.
    m_progress->setPosition(m_progress->getContentSize().width / 2, m_progress->getPosition().y);
    return true;
}

// Needs a player, so onMenuPressed tests for one first. Reaching the level is enough: if 2 is
// required, a friend of level 1 is too distant and one of level 2 isn't.
bool CloseFriendCell::isTooDistant() const
{
    return controller()->getCloseFriendLevel(getNeighborData()->getRelationExp()) < m_requiredLevel;
}

// Changes only the look. The button still takes presses, so that onMenuPressed can say why the
// gift can't be sent.
void CloseFriendCell::coverIfTooDistant()
{
    if (!isTooDistant())
        return;
    constexpr engine::Color3B textColor = {161, 161, 161};
    if (getNameLabel())
        setLetterColor(*getNameLabel(), textColor);
    if (m_backGround)
        m_backGround->setColor({200, 200, 200});
    setLetterColor(*m_progress, textColor);
    // Any of these nodes may be null, hence the test in the loop.
    for (Node* const node : std::initializer_list<Node*>{
             m_levelSprite.get(), m_friendIcon.get(), m_cellButton->getNormalImage(), m_cellButton->getSelectedImage()})
        if (node)
            FX::recursiveSetGrayMode(node, true);
}

bool CloseFriendCell::initPropertiesIcon()
{
    // Its own two icons are tested before the base class runs, as the lines below use them
    // directly.
    if (!m_treeSprite || !m_wheelSprite || !NeighborCellBase::initPropertiesIcon())
        return false;
    // The wheel and the tree tell of a neighbour's state, so the other cell types stop here.
    if (getCellType() != CellTypeNeighbor)
        return true;
    m_wheelSprite->setVisible(getNeighborData()->getFortuneWheel());
    const char* const frame =
        getNeighborData()->getCanBeHelped() ? "neighbours_peiyangye.png" : "neighbours_peiyangye0.png";
    // If the frame isn't in the cache, the tree keeps its present picture.
    if (engine::SpriteFrame* const picture = engine::SpriteFrameCache::instance()->frame(frame))
        m_treeSprite->setDisplayFrame(picture);
    return true;
}

// Buttons

bool CloseFriendCell::initMenu()
{
    // Only neighbour cells choose between visiting and confirming; the other types leave their
    // menu to the base class.
    if (getCellType() != CellTypeNeighbor)
        return NeighborCellBase::initMenu();
    if (!m_cellMenu || !m_cellButton || !getNeighborData() || !m_selectButton)
        return false;
    // The sweeping button takes precedence; refreshButton would dress the button for a visit or a
    // confirmation instead.
    if (!showSweepingButton())
        refreshButton();
    return true;
}

// The friend request comes before the level. A player of level 3 with an unconfirmed request gives
// 1, and 2 only after that request is confirmed. 0 means that nothing is pending, or that there is
// no player.
int CloseFriendCell::getConfirmType() const
{
    const PlayerData* const player = getNeighborData();
    if (!player)
        return 0;
    if (!player->getFriendRequestConfirmed())
        return 1;
    return controller()->getCloseFriendLevel(player->getRelationExp()) >= 1 && !player->getCloseFriendConfirmed() ? 2
                                                                                                                  : 0;
}

void CloseFriendCell::refreshButton()
{
    // With both confirmations pending, the button stays green after the first press and turns blue
    // after the second.
    if (getConfirmType() != 0)
        dressButton("button_green3.png", "button_confirm_connect_account_connect", ButtonConfirm);
    else
        dressButton("button_blue3.png", "neighbor_cell_button_visit", ButtonVisit);
}

void CloseFriendCell::showConfirmWindow(int type)
{
    constexpr int windowOrder = 11;
    GameScene* const farm = GameScene::sharedInstance();
    // Only one such window may be open at a time.
    if (type == 0 || farm->hasLayer(CConfirmWindow::s_sLayerKey))
        return;
    CConfirmWindow* const window = CConfirmWindow::create();
    if (!window)
        return;
    window->initialize(getNeighborData(), type);
    // Registered under the same key that hasLayer tests above and that the window uses to close
    // itself.
    farm->addChild(window, windowOrder, farm->registerLayer(CConfirmWindow::s_sLayerKey));
}

void CloseFriendCell::openCandidates()
{
    // The obstacle is the text to show; the panel then stays shut.
    if (const char* const obstacle = CAddCloseFriendLayer::getObstacle())
        return showFarmTip(obstacle);
    // Without a layer to hold the panel, none is created.
    if (CAddCloseFriendLayer* const panel = getNeighborLayer() ? CAddCloseFriendLayer::create() : nullptr)
        getNeighborLayer()->addChild(panel);
}

void CloseFriendCell::onMenuPressed(engine::Object* sender)
{
    const auto* const item = dynamic_cast<Node*>(sender);
    PlayerData* const player = getNeighborData();
    // A sender that isn't a node gets 0, which matches no button here and goes to the base class.
    const int tag = item ? item->getTag() : 0;
    // For ButtonSend the distance is tested first, so the script handler gets a uid only when the
    // friend's level suffices. ButtonVisit has no branch here and is left to the base class.
    if (tag == ButtonAdd)
        openCandidates();
    else if (tag == ButtonSend && player && isTooDistant())
        QMAnimation::showAnimatedLabel(Zentik::localized("intimacy_not_enough"),
                                       m_cellButton->convertToWorldSpaceAR({0, 0}), {255, 255, 255},
                                       GameScene::sharedInstance());
    else if (tag == ButtonSend && player && getNeighborLayer())
        getNeighborLayer()->excuteScriptHandler(player->getUid().c_str());
    else if (tag == ButtonConfirm && player)
    {
        // Read once and kept, because setting a flag below changes what getConfirmType returns,
        // while the request must carry the type that was just confirmed.
        const int type = getConfirmType();
        showConfirmWindow(type);
        // The flag is set on this press, without waiting for OK in the window. refreshButton has
        // to come afterwards to see it.
        if (type == 1)
            player->setFriendRequestConfirmed(true);
        else if (type == 2)
            player->setCloseFriendConfirmed(true);
        refreshButton();
        controller()->sendConfirmRequest(type, player);
    }
    else
        NeighborCellBase::onMenuPressed(sender);
}

// Supplies only the question for a close friend; askToRemove does the rest.
void CloseFriendCell::removeNeighbor()
{
    askToRemove(Zentik::localized("confirm_remove_close_friend"));
}
