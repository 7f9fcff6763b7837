/*
 * Builds a list cell for a neighbour, a gift receiver or the "add" entry, and answers its touches
 * and buttons. A subclass loads the layout in initCellBg, which fills the member fields through
 * onAssignCCBMemberVariable; init then runs the other steps, which rely on those fields. The cell
 * type and the player must be set before that, since the steps branch on them. Touches on the
 * avatar or background arrive through the ccTouch methods, button presses through onMenuPressed,
 * which picks the action by tag. The sweeping mode and the number of chosen farms live in the
 * shared neighbour controller, so cells read them anew each time.
 */
#include "Game/Players/Neighbours/ListPanel/NeighborCellBase.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Menu/MenuItemLabel.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/ShakeAction.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/LayoutMembers.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// Tags of the cell's own buttons, which onMenuPressed switches on. The bubble's buttons use that
// switch too, with favoriteButton and addFromTipsButton from the header, so a new value must
// differ from those as well.
enum Button : int
{
    ButtonAdd = 1,
    ButtonVisit = 2,
    ButtonRemove = 3,
    ButtonSweep = 4,
    ButtonSend = 7
};
constexpr int avatarTag = 101;
// Marks the alert made by askToRemove, so that clickedButtonAtIndex reacts to no alert with
// another tag.
constexpr int removalTag = 10000;
// Compared with the player's uid to recognise the built-in neighbour.
constexpr const char* builtInFriend = "allmeadowrunfriend";

CNeighborController* controller()
{
    return controllers()->getNeighborController();
}

Zentik::CTextureManager* textures()
{
    return getApp()->getTextureManager();
}

/// A missing frame leaves the picture as it is.
void showFrame(Sprite& sprite, const char* name)
{
    if (engine::SpriteFrame* const frame = engine::SpriteFrameCache::instance()->frame(name))
        sprite.setDisplayFrame(frame);
}
}

NeighborCellBase::NeighborCellBase() = default;
NeighborCellBase::~NeighborCellBase() = default;

// Type and player are set before init because the build steps read them. This way in always makes
// a neighbour cell; another type has to be set with setCellType before init is called.
bool NeighborCellBase::initWithNeighborData(PlayerData* player)
{
    m_cellType = CellTypeNeighbor;
    m_player = player;
    return init();
}

bool NeighborCellBase::init()
{
    const auto build = [this]
    {
        // The order matters: initCellBg provides the fields that the rest checks, and
        // initRemoveBtn uses the cell's body, menu and button without checks of its own, relying
        // on the steps before it. The first failure ends the build.
        if (!initCellBg() || !initNameLabel() || !initAvatar() || !initMenu() || !initRemoveBtn())
            return false;
        // The test for the player comes first, because initLevel and the steps after it use the
        // player without checking. A cell for adding has no player, so it skips them and hides the
        // icons.
        if (m_cellType != CellTypeAdd)
            return m_player && initLevel() && initPropertiesIcon() && initIslandFarmIcon();
        if (m_cellProperties)
            m_cellProperties->setVisible(false);
        return m_cellProperties != nullptr;
    };
    const bool isBuilt = TableViewCell::init() && build();
    // Runs even after a failed build, which is harmless because it checks the button and the
    // player itself.
    updateSweepingMode();
    return isBuilt;
}

bool NeighborCellBase::loadBody(const char* layout)
{
    // Passing this cell as the owner is what sends the layout's named nodes to
    // onAssignCCBMemberVariable. The body is the root's child with tag 1; without it nothing is
    // added to the cell.
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout(layout, this, nullptr, true);
    m_cellBody = root ? root->childByTag(1) : nullptr;
    if (!m_cellBody)
        return false;
    addChild(root);
    const Size size = m_cellBody->getContentSize();
    // Puts the root half a body to the right and half a body below the cell's origin: a body of 80
    // by 96 gives (40, -48). initOutGlow uses the same point.
    root->setPosition(size.width / 2, -size.height / 2);
    return true;
}

void NeighborCellBase::changeBackground(const char* frame)
{
    // Without a background or a known frame the cell keeps its look.
    engine::SpriteFrame* const picture = engine::SpriteFrameCache::instance()->frame(frame);
    if (!m_backGround || !picture)
        return;
    m_backGround->setSpriteFrame(picture);
    m_backGround->setInsetLeft(0);
    m_backGround->setContentSize({adjusted(85), adjusted(105)});
}

Size NeighborCellBase::findCellSize(const char* layout)
{
    // No owner is passed, so no fields are filled and the layout is loaded just to be measured.
    const Node* const root = getApp()->getLayoutManager()->loadCCBILayout(layout, nullptr, nullptr, true);
    if (const Node* const body = root ? root->childByTag(1) : nullptr)
        return body->getContentSize();
    const Zentik::CGraphicsContext& screen = *getApp()->getGraphicsContext();
    // Sizes for when the layout or its body can't be had. The iPad values are used as they are,
    // the others are scaled to the screen.
    if (screen.getResolutionType() == Zentik::ResolutionTypeiPad)
        return {160, 190};
    return {screen.adjustedScale(80), screen.adjustedScale(96)};
}

bool NeighborCellBase::onAssignCCBMemberVariable(engine::Object* target, const char* name, Node* node)
{
    if (target != this)
        return false;
    // Returns true once the name matches, which ends the chain of alternatives below. An unknown
    // name falls through all of them and gives false. The names must match those in the layout
    // exactly.
    const auto take = [&](const char* member, auto& field)
    {
        if (std::string_view(name) != member)
            return false;
        takeMember(field, node, name);
        return true;
    };
    return take("BackGround", m_backGround) || take("CellProperties", m_cellProperties) ||
           take("NameNode", m_nameNode) || take("AvatarFrame", m_avatarFrame) || take("Avatar", m_avatar) ||
           take("LevelSp", m_levelSprite) || take("IslandFarmSp", m_islandFarmSprite) ||
           take("BrushSp", m_brushSprite) || take("DrumstickSp", m_drumstickSprite) ||
           take("FertilizerSp", m_fertilizerSprite) || take("MarketSp", m_marketSprite) ||
           take("CellMenu", m_cellMenu) || take("CellBtn", m_cellButton) || take("SelectBtn", m_selectButton);
}

void NeighborCellBase::setNeighborData(PlayerData* player)
{
    m_player = player;
}

engine::Label* NeighborCellBase::getNameLabel() const
{
    return m_nameLabel.get();
}

void NeighborCellBase::setNameLabel(engine::Label* label)
{
    m_nameLabel = label;
}

void NeighborCellBase::setNeighborLayer(NeighborLayer* layer)
{
    m_layer = layer;
}

bool NeighborCellBase::isNeedAddNpcToNeighbor() const
{
    // Stays true until addFromTips stores the key. A key that was never stored counts as false, so
    // the built-in neighbour starts out as not yet added.
    return m_player && m_player->getUid() == builtInFriend &&
           !ServerStoredData::instance()->getBoolForKey("npc_add_neighbor", false);
}

// The parts of a cell

std::string NeighborCellBase::getNeighborName() const
{
    // An empty name stands for a cell without a player as well as the one for adding. The test is
    // needed here because init creates the name label before it checks the player.
    return m_player && m_cellType != CellTypeAdd ? m_player->getName() : "";
}

bool NeighborCellBase::initNameLabel()
{
    if (!m_nameNode)
        return false;
    // An empty name is no failure: the cell is built without a label.
    const std::string name = getNeighborName();
    if (name.empty())
        return true;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    // The name is shortened to the width of its node, so a long one doesn't run into the next
    // cell.
    m_nameLabel = addCaption(m_nameNode,
                             getApp()->getUIContext()->ellipsisUTF8String(
                                 name.c_str(), m_nameNode->getContentSize().width, font.fontFile, font.size),
                             font);
    return true;
}

bool NeighborCellBase::initAvatar()
{
    if (!m_avatarFrame || !m_avatar)
        return false;
    const Size size = m_avatarFrame->getContentSize();
    // In this mode the cell for adding shows an entry to the buddy benefits instead of a picture.
    // Text and icon are separate menu items with the same handler, so either can be tapped.
    if (m_cellType == CellTypeAdd && CNeighborList::sharedNeighborList()->getIsShowingMiyou())
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSpecialTextFont();
        engine::Label* const text = makeCaption(Zentik::localized("letter_buddyBenefits"), font,
                                                {m_cellBody->getContentSize().width, 0.3f * size.height});
        auto* const caption = engine::MenuItemLabel::create(text, {this, &NeighborCellBase::menuBuddyIconTouch});
        // The factors are shares of the frame's height: for a height of 100 the text sits at 130,
        // above the frame, and the icon at 55.
        caption->setPosition(size.width / 2, 1.3f * size.height);
        // Makes a new sprite at each call, so the states of the item don't share one node.
        const auto picture = [] { return textures()->spriteWithFrameNameSafe("neighbours_button_buddy.png"); };
        auto* const icon = engine::MenuItemSprite::create(picture(), picture(), picture(),
                                                          {this, &NeighborCellBase::menuBuddyIconTouch});
        icon->setPosition(size.width / 2, 0.55f * size.height);
        menuItemSelected(icon);
        engine::Menu* const menu = engine::Menu::create();
        menu->setPosition(0, 0);
        menu->setAnchorPoint({0, 0});
        menu->addChild(caption);
        menu->addChild(icon);
        m_avatarFrame->addChild(menu);
        return true;
    }

    Node* picture = nullptr;
    if (m_cellType == CellTypeAdd)
        picture = textures()->spriteWithFrameNameSafe("neighbours_icon0.png");
    else if (m_player)
    {
        // An empty node of the frame's size, which AvatarUtil fills with the player's picture and
        // frame. Its centred anchor lets it be placed by its middle below.
        picture = Node::create();
        picture->setContentSize(size);
        picture->setAnchorPoint({0.5f, 0.5f});
        AvatarUtil::initNeighborAvatar(picture, m_player->getCurrentAvatarFrame(), m_player->getCurrentAvatar(),
                                       m_player.get(), false);
    }
    // Reached without a picture when a cell that isn't for adding has no player, which makes init
    // fail.
    if (!picture)
        return false;
    picture->setPosition(size.width / 2, 0.55f * size.height);
    m_avatarFrame->addChild(picture, 0, avatarTag);
    return true;
}

// Expects a player; init makes sure of that before it calls this.
bool NeighborCellBase::initLevel()
{
    if (m_levelSprite)
        FX::addLvInfo(m_player->getLevel(), m_levelSprite);
    return m_levelSprite != nullptr;
}

bool NeighborCellBase::initIslandFarmIcon()
{
    if (m_islandFarmSprite)
        m_islandFarmSprite->setVisible(m_cellType == CellTypeNeighbor && m_player->getIsUnlockSF());
    return m_islandFarmSprite != nullptr;
}

bool NeighborCellBase::initPropertiesIcon()
{
    // All four icons must be in the layout, even for a gift receiver, whose icons are then left as
    // they are.
    if (!m_brushSprite || !m_drumstickSprite || !m_fertilizerSprite || !m_marketSprite)
        return false;
    if (m_cellType != CellTypeNeighbor)
        return true;
    const CollectableDecorationController& cleaning = *controllers()->getCollectableDecorationManager();
    // The layout's pictures stand for help that is possible, and each is replaced when there is
    // nothing to do. With 5 of 5 cleanings used the brush changes, even if this farm still has
    // something to clean.
    if (cleaning.getCleanedTimes() >= cleaning.getLimitTimes() || m_player->getCleanablePackage() < 1)
        showFrame(*m_brushSprite, "neighbours_shuazi0.png");
    if (!m_player->getHasDishToEat())
        showFrame(*m_drumstickSprite, "neighbours_jitui0.png");
    // Here a full store is the reason to change the picture: 10 fertilizers of at most 10 leave no
    // room to add one.
    if (m_player->getFertilizersCount() >= m_player->getFertilizersMaxCount())
        showFrame(*m_fertilizerSprite, "neighbours_daizi0.png");
    if (!m_player->getIsMarketOnSale())
        showFrame(*m_marketSprite, "neighbours_shelevs0.png");
    return true;
}

// Uses both buttons unchecked, so the caller must have made sure that they exist, as initMenu
// does.
bool NeighborCellBase::showSweepingButton()
{
    const bool isSweeping = controller()->getSweepingMode();
    m_cellButton->setVisible(!isSweeping);
    m_selectButton->setVisible(isSweeping);
    if (!isSweeping)
        return false;
    m_selectButton->setTag(ButtonSweep);
    m_selectButton->setTarget({this, &NeighborCellBase::onMenuPressed});
    return true;
}

// Can be called again for the same button: the earlier caption is removed first, or the two would
// lie on top of each other. The tag decides what onMenuPressed does with a press.
void NeighborCellBase::dressButton(const char* frame, const char* caption, int tag)
{
    const auto picture = [frame] { return textures()->spriteWithFrameNameSafe(frame); };
    m_cellButton->setNormalImage(picture());
    m_cellButton->setSelectedImage(picture());
    m_cellButton->setDisabledImage(picture());
    m_cellButton->setTag(tag);
    if (m_buttonCaption)
        m_buttonCaption->removeFromParent();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    m_buttonCaption =
        menuItemAddFontAndSelected(Zentik::localized(caption), font.fontFile, font.size, m_cellButton, true, true);
    m_cellButton->setTarget({this, &NeighborCellBase::onMenuPressed});
}

bool NeighborCellBase::initMenu()
{
    if (!m_cellMenu || !m_cellButton || !m_selectButton)
        return false;
    // While farms are chosen for sweeping, the usual button is hidden, so it gets neither pictures
    // nor a guide's arrow.
    if (showSweepingButton())
        return true;
    if (m_cellType == CellTypeAdd)
        dressButton("button_green3.png", "neighbor_cell_button_add", ButtonAdd);
    else if (m_cellType == CellTypeNeighbor)
        dressButton("button_blue3.png", "neighbor_cell_button_visit", ButtonVisit);
    else
        dressButton("button_blue3.png", "freegift_send_button", ButtonSend);

    const bool isBuiltInFriend = m_player && m_player->getIsNpc() && m_player->getUid() == builtInFriend;
    if (CTaskGuideLayer::isNeighBorCellNeedShowGuide() && isBuiltInFriend)
    {
        // Until the built-in neighbour is added, the arrow points at the avatar, because the
        // button for adding is in the bubble that a tap there opens. The tag lets createTipAction
        // find this arrow and move it to that button. Afterwards the arrow points at the visit
        // button.
        if (isNeedAddNpcToNeighbor())
            GameUtil::showArrowToObject(m_avatarFrame->getParent(), m_avatarFrame->getPosition(), false)
                ->setTag(arrowToAvatarTag);
        else
            GameUtil::showArrowToObject(m_cellButton, middleOf(*m_cellButton), true);
    }
    else if (CTaskGuideLayer::isAddNeighborShowGuide() && m_cellType == CellTypeAdd)
        GameUtil::showArrowToObject(m_cellButton, middleOf(*m_cellButton), true);
    return true;
}

bool NeighborCellBase::initRemoveBtn()
{
    // A cell without this button is still complete. The field then stays null, which the other
    // methods check for.
    if (m_cellType != CellTypeNeighbor || !m_player || m_player->getIsNpc())
        return true;
    const auto picture = [] { return textures()->spriteWithFrameNameSafe("neighbours_close.png"); };
    m_removeButton =
        engine::MenuItemSprite::create(picture(), picture(), nullptr, {this, &NeighborCellBase::onMenuPressed});
    const Size size = m_cellBody->getContentSize();
    // The place is relative to the main button: a body of 80 by 96 moves it 28 to the right and
    // 57.6 up. It stays hidden until setRemoveButtonVisible shows it.
    m_removeButton->setPosition(m_cellButton->getPosition() + Point(0.35f * size.width, 0.6f * size.height));
    m_removeButton->setVisible(false);
    m_cellMenu->addChild(m_removeButton, 1, ButtonRemove);
    return true;
}

/// Marks the neighbour who is visited.
void NeighborCellBase::initOutGlow()
{
    if (!m_layer || !m_cellBody || !GlobalData::instance()->isNeighbor() ||
        !CNeighborList::sharedNeighborList()->isCurrentNeighbor(m_player.get()))
        return;
    constexpr float share = 1.3f;
    const Size size = m_cellBody->getContentSize();
    Sprite* const glow = textures()->spriteWithFrameNameSafe("outerglow1.png");
    const Size own = glow->getContentSize();
    // Stretches the glow to 1.3 times the body, whatever the size of its picture: for a body 80
    // wide and a picture 40 wide the scale is 2.6, which gives 104.
    glow->setScaleX(share * size.width / own.width);
    glow->setScaleY(share * size.height / own.height);
    glow->setPosition(size.width / 2, -size.height / 2);
    // The negative order draws the glow behind the layout, so just its rim shows.
    addChild(glow, -1);
}

// On stage

void NeighborCellBase::onEnter()
{
    TableViewCell::onEnter();
    // A cell that scrolls into view during remove mode has to catch up with the others. This and
    // the glow need the layer, so setNeighborLayer must be called before the cell enters the
    // stage.
    if (m_layer && m_layer->getIsRemoveMode())
        setRemoveButtonVisible(true);
    initOutGlow();
    startTouches(this, false);
}

void NeighborCellBase::onExit()
{
    // Undoes startTouches from onEnter, so a cell off the stage gets no more touches.
    stopTouches(this);
    TableViewCell::onExit();
}

void NeighborCellBase::setRemoveButtonVisible(bool visible)
{
    // Cells that can't be removed have no such button and therefore don't shake either.
    if (!m_removeButton)
        return;
    m_removeButton->setVisible(visible);
    constexpr float always = 1'000'000;
    if (visible)
        runAction(ShakeExtAction::actionWithDuration(always, 1, true));
}

bool NeighborCellBase::isTouched(Node* node, engine::Touch* touch) const
{
    if (!node || !node->getParent())
        return false;
    // The point is converted to the node's own space, where its area starts at (0, 0), so position
    // and scale of the parents don't matter. The second test rejects parts that the scroll view
    // has cut off, which the rectangle alone would accept.
    const Size size = node->getContentSize();
    return engine::Rect(0, 0, size.width, size.height).contains(node->convertToNodeSpace(touch->getLocation())) &&
           engine::ScrollView::isUnclipped(node, touch->getLocation());
}

bool NeighborCellBase::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Starts each touch afresh; ccTouchEnded acts only if this is still false.
    m_touchMoved = false;
    // What can be tapped depends on the mode: the whole background while sweeping, otherwise the
    // avatar of a real neighbour outside remove mode. ccTouchEnded tests the place again, since
    // the touch may be accepted here for other reasons.
    if (controller()->getSweepingMode())
        return isTouched(m_backGround.get(), touch);
    const bool isRemoving = m_removeButton && m_removeButton->isVisible();
    if (m_cellType == CellTypeNeighbor && m_player && !m_player->getIsNpc() && !isRemoving)
        return isTouched(m_avatarFrame.get(), touch);
    return isNeedAddNpcToNeighbor() || (isRemoving && isTouched(m_removeButton.get(), touch));
}

void NeighborCellBase::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // Any movement turns the tap into a scroll, so a drag over the list neither chooses a farm nor
    // opens a bubble.
    m_touchMoved = true;
}

void NeighborCellBase::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (m_touchMoved)
        return;
    const bool isRemoving = m_removeButton && m_removeButton->isVisible();
    if (controller()->getSweepingMode())
    {
        // The select button is passed on because toggleSweeping shows the choice on the item it is
        // given.
        if (isTouched(m_backGround.get(), touch))
            toggleSweeping(m_selectButton.get());
    }
    else if (!isRemoving && isTouched(m_avatarFrame.get(), touch))
        showTapTips(touch);
    // The button for removing answers by itself.
}

// Buttons

void NeighborCellBase::onMenuPressed(engine::Object* sender)
{
    const auto* const item = dynamic_cast<Node*>(sender);
    // A press that comes with a scroll of the list is ignored. While sweeping it still counts.
    if (!item || (QMUtils::isParentScrollLayerMoved(this) && !controller()->getSweepingMode()))
        return;
    playClick();
    switch (item->getTag())
    {
    case ButtonAdd:
        // The neighbour panel closes only when the one for adding has really opened; otherwise the
        // player stays where they are.
        if (GameScene::sharedInstance()->showAddNeighborLayer())
            GameScene::sharedInstance()->closeNeighborLayer();
        return;
    case ButtonVisit:
        // The finger may lift from a long press, which has just offered to remove the neighbour.
        if (m_layer && m_layer->getIsRemoveMode())
            return;
        return GameUtil::visitNeighbor(m_player.get());
    case ButtonRemove:
        return removeNeighbor();
    case ButtonSweep:
        return toggleSweeping(sender);
    case favoriteButton:
        return toggleFavorite(sender);
    case addFromTipsButton:
        return addFromTips(sender);
    // ButtonSend ends up here too, so a cell for gifts has to handle it in its own override.
    default:
        return;
    }
}

void NeighborCellBase::menuBuddyIconTouch(engine::Object*)
{
    CLuaHelper::executeGlobalFunction("neighbor/launcher.lua", "showBuddyPrivilegeLayer");
}

// Removing

void NeighborCellBase::askToRemove(const std::string& question)
{
    QMAlertWindow* const alert =
        QMAlertWindow::create(question.c_str(), this, Zentik::localized("OK"), Zentik::localized("cancel"));
    alert->showFace(m_player);
    engine::Director::instance()->getRunningScene()->addChild(alert, BIGGER_ZORDER, removalTag);
}

void NeighborCellBase::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Cancelling, or an alert with another tag, changes nothing.
    if (index == AlertButtonOk && window && window->getTag() == removalTag)
        dismiss();
}

void NeighborCellBase::dismiss()
{
    NeighborLayer* const layer = m_layer.get();
    // Holds the player through the dismissal, even if the cell or the list lets go of it
    // meanwhile.
    const engine::Ref<PlayerData> player = m_player;
    if (!layer || !player)
        return;
    CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
    // Must be read before the dismissal, which may change what the list knows about this
    // neighbour.
    const bool isVisited = GlobalData::instance()->isNeighbor() && neighbors.isCurrentNeighbor(player.get());
    controller()->dismiss(*player);
    if (isVisited)
        layer->setRemovedVisitingNeighbor(true);
    layer->reloadNeighborList(true, false);
}

// Choosing whose farm to clean

bool NeighborCellBase::canSweep() const
{
    // A farm already chosen passes in any case, so that it can be given up again. A new one needs
    // room under both limits: with 3 tickets, a maximum of 5 and 3 chosen, no further farm can be
    // added.
    const int chosen = controller()->getSweepingNum();
    return (m_player && controller()->isSweeping(m_player->getUid().c_str())) ||
           (chosen < controller()->getTicketNum() && chosen < controller()->getMaxSweepNum());
}

void NeighborCellBase::updateSweepingMode()
{
    // Outside sweeping mode the select button is hidden and needs no update.
    if (!controller()->getSweepingMode() || !m_selectButton || !m_player)
        return;
    const bool isPossible = canSweep();
    m_selectButton->setEnabled(isPossible);
    FX::recursiveSetGrayMode(m_selectButton, !isPossible);
    if (isPossible && controller()->isSweeping(m_player->getUid().c_str()))
        m_selectButton->selected();
    else
        m_selectButton->unselected();
}

void NeighborCellBase::toggleSweeping(engine::Object* sender)
{
    auto* const button = dynamic_cast<engine::MenuItem*>(sender);
    if (!button || !m_player)
        return;
    if (canSweep())
    {
        // The new state is the opposite of the stored one. The controller is told first, then the
        // button shows it.
        const bool isChosen = !controller()->isSweeping(m_player->getUid().c_str());
        controller()->setSweeping(m_player->getUid().c_str(), isChosen);
        if (isChosen)
            button->selected();
        else
            button->unselected();
        // The choice changes the count that canSweep compares in the other cells, so the layer is
        // told.
        if (m_layer)
            m_layer->refreshSweep(false);
        return;
    }
    // Getting here means that the farm isn't chosen and a limit is reached. Missing tickets are
    // named first: with 3 of 3 tickets used the text is about tickets, with 5 chosen of 8 tickets
    // and a maximum of 5 it is about the maximum.
    const bool hasTicket = controller()->getSweepingNum() < controller()->getTicketNum();
    const char* const reason = hasTicket ? "reach_clean_max" : "no_clean_ticket";
    if (!m_backGround)
        return;
    GameScene* const farm = GameScene::sharedInstance();
    // The label is added to the farm scene, so the place goes from the cell's parent through world
    // space into that scene.
    const Point place = m_backGround->getParent()->convertToWorldSpace(m_backGround->getPosition());
    QMAnimation::showAnimatedLabel(Zentik::localized(reason), farm->convertToNodeSpace(place), {255, 255, 255}, farm);
}
