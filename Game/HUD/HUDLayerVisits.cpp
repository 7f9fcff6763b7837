/*
 * Turns the HUD into the one used on another farm or while fishing: parts for the own farm are
 * hidden, and a way home, a neighbour list, a farm switch and a fertilizer pie come in as the mode
 * calls for. initForVisit runs the building steps, and later ones reuse buttons that earlier ones
 * moved or copied. The number of helps left lives in neighborFertilizerLeft: addFertilizerMenu
 * fills it, canHelpNeighbor reads it, and removeFertilizer lowers it and takes a piece off the
 * pie. The handlers at the end lead home or to the neighbour's other farm.
 */
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/CStateRecorder.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Players/Visit/NeighbourReminderLayer.h"
#include "Game/Players/Visit/NeighbourRewardBanner.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Fx/ConstLayer.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"
#include "engine-additions/NodeClone.h"

#include <algorithm>
#include <utility>

using engine::Menu;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int fertilizersOfPie = 5;
constexpr int pieLabelTag = 12;

constexpr int friendHelpedFully = 6742;
constexpr const char* friendHelpedKey = "check_buddy_fertilizer";

// Dereferences the current neighbour's data directly, so a neighbour has to be loaded before a
// caller gets here.
NeighborData& visited()
{
    return *CNeighborList::sharedNeighborList()->neighbor();
}

CNeighborController* neighbors()
{
    return controllers()->getNeighborController();
}

// Counts the helps still open, not those given: given 2 reads 3/5. The lower bound keeps a count
// above five from going negative, so given 6 reads 0/5.
std::string pieText(int given)
{
    return std::to_string(std::max(0, fertilizersOfPie - given)) + "/" + std::to_string(fertilizersOfPie);
}

Sprite* addPicture(Node* parent, const char* frame, const Point& place, int tag, int zOrder)
{
    Sprite* const picture = hud::textures()->spriteWithFrameNameSafe(frame);
    picture->setPosition(place);
    parent->addChild(picture, zOrder, tag);
    return picture;
}
}

// What the player sees on another farm

bool HUDLayer::initForVisit()
{
    const bool isNeighbor = GlobalData::instance()->isNeighbor();
    const bool isStranger = GlobalData::instance()->isStranger();
    Node* const root = childByTag(HUDTag::root);

    initCurrentAvatar();
    adjustNeighbourHudLayer();
    hud::textures()->loadTextureSheet("neighbour.plist");
    initExpsBar();
    initCoinBar();
    initRCBar();
    hud::show(extraPanel, false);
    if (expBankBtn)
        expBankBtn->setOpacity(0);
    if (stateBtn)
    {
        // The resting place is stored before the button moves down by its own height, so
        // stateBtnPos still tells where it belongs.
        stateBtnPos = stateBtn->getPosition();
        stateBtnLabel = menuItemAddFontAndSelected("", "Noteworthy-Bold", static_cast<int>(hud::adjusted(18)), stateBtn,
                                                   true, false);
        stateBtn->setPosition(stateBtnPos - Point(0, stateBtn->getContentSize().height));
    }
    hud::show(taskListAnchor, false);
    if (taskCountBadge)
        taskCountBadge->removeFromParent();
    if (!isStranger)
        addUnfoldInfoBtnForFishingOrForNeighbor();
    if (isNeighbor || isStranger)
        if (NeighbourRewardBanner* const banner = NeighbourRewardBanner::create(this))
            addChild(banner, -1, HUDTag::neighbourRewardBanner);
    // A neighbour's or fishing HUD has moved the unfold button into a menu of its own by now, so
    // hiding the main menu doesn't take that button along.
    hud::show(root->childByTag(HUDTag::mainMenu), false);

    // addNeighborMenu calls initInfoArray itself, ahead of the friendship bar. The other modes
    // need the call here, so it runs once either way.
    if (isNeighbor)
        addNeighborMenu();
    else
        initInfoArray();
    // Has to come before transparentBtn is cleared further down, because the see-through button of
    // a visit is a copy of it.
    addBackHomeMenu();
    setTransparentBtn();
    if (transparentBtn)
        transparentBtnPos = transparentBtn->getPosition();
    if (isNeighbor && !hud::isFishing())
        addFertilizerMenu();
    // While fishing, the first test keeps the exchange from running, so a pending reminder waits
    // for a farm visit. On a farm the flag is read and cleared in one step, which stops the
    // reminder from coming again for the same request.
    if (!hud::isFishing() && std::exchange(GlobalData::instance()->neighbourReminderPending, false))
    {
        GlobalData::instance()->setHaveEnterNeighbour(false);
        if (NeighbourReminderLayer* const reminder = NeighbourReminderLayer::create())
            addChild(reminder);
    }
    // These modes are for the own farm.
    transparentBtn = nullptr;
    batchActionBtn = nullptr;
    if (!hud::isFishing())
        getApp()->getEventCenter()->sigTaskChanged.connect(this, &HUDLayer::onTaskChanged);
    return true;
}

MenuItemSprite* HUDLayer::addVisitButton(Menu* menu, const char* picture, engine::MenuHandler handler, float x)
{
    auto* const item = MenuItemLabelImage::create("", "Marker Felt", hud::adjusted(18),
                                                  hud::textures()->spriteWithFrameNameSafe("panelui_bu1.png"), nullptr,
                                                  std::move(handler));
    // With the anchor in use and set to the lower left corner, x is the left edge of the button.
    item->setIgnoreAnchor(false);
    item->setAnchorPoint({0, 0});
    item->setPosition(x, 0);
    setup(item, picture, false, 0, 0);
    menu->addChild(item, 1);
    return item;
}

void HUDLayer::addNeighborMenu()
{
    if (infoUnfoldBtn)
        menuItemSelected(infoUnfoldBtn);
    Menu* const menu = Menu::create();
    menu->setPosition(0, 0);
    addChild(menu);
    MenuItemSprite* const list =
        addVisitButton(menu, "panelui_icon1.png", {this, &HUDLayer::neighborListButtonPressed}, 0);
    // The button starts at x 0 because its width must be known before it can line up with the
    // right edge. With a window 1000 wide, a button of 80 and an adjusted corner of 20 it lands at
    // 895.
    list->setPosition(getWindow().width - list->getContentSize().width - 5 - hud::adjusted(hud::roundedCorner()), 0);

    initInfoArray();
    // Without data for the visited neighbour, the list button and the info bars still stand; just
    // the friendship bar and the farm switch are left out.
    const PlayerData* const neighbor = neighbors()->getVisitingNeighbor();
    if (!neighbor)
        return;
    if (neighbor->isBuddy())
        initBuddyExpsBar();
    if (neighbor->getIsUnlockSF() && controllers()->getSecondFarmController()->getContext()->isUnlocked())
        addFarmSwitch(menu);
}

/// Leads to the neighbour's other farm.
void HUDLayer::addFarmSwitch(Menu* menu)
{
    // The picture stands for the farm that the button leads to, not the one on screen.
    const bool isOnIsland = currentScene() == SceneTypeSecondFarm;
    constexpr float scale = 0.65f;
    MenuItemSprite* const item = addVisitButton(menu, isOnIsland ? "panelui_if.png" : "panelui_island.png",
                                                {this, &HUDLayer::switchNeighorFarm}, 0);
    item->setTag(HUDTag::switchFarm);
    item->setAnchorPoint({0.5f, 0.5f});
    item->setScale(scale);
    // The content size leaves out the scale, so the drawn size is worked out here: 100 wide
    // becomes 65, and the centred anchor needs half of that, 32.5, as its distance.
    const Size size(scale * item->getContentSize().width, scale * item->getContentSize().height);
    item->setPosition(getWindow().width - size.width / 2 - hud::adjusted(1.3f * hud::roundedCorner()),
                      getWindow().height - size.height / 2);
    // The upper right corner is the fallback. If the status panel holds the kitchen bar, the
    // button goes just right of it instead; the bar's place is in panel coordinates and has to be
    // converted, as the menu sits at the HUD's origin.
    if (const auto* const bar =
            statusPanel ? dynamic_cast<CInfoBar*>(statusPanel->childByTag(HUDTag::kitchenVisitBar)) : nullptr)
        item->setPosition(statusPanel->convertToWorldSpace(
            bar->getPosition() + Point(size.width / 2 + bar->getBoundingRect().size.width + hud::adjusted(6), 0)));
}

void HUDLayer::addBackHomeMenu()
{
    Menu* const menu = Menu::create();
    menu->setPosition(0, 0);
    addChild(menu, 0, HUDTag::backHomeMenu);
    MenuItemSprite* const home = addVisitButton(menu, "neighbours_icon1.png", {this, &HUDLayer::backHomeButtonPressed},
                                                hud::adjusted(hud::roundedCorner()) + 5);
    home->setTag(HUDTag::backHomeItem);
    // Without a button to copy, or outside a visit to a neighbour or stranger, the way home is the
    // whole menu.
    if (!transparentBtn || !(GlobalData::instance()->isNeighbor() || GlobalData::instance()->isStranger()))
        return;

    MenuItemSprite* const seeThrough = NodeClone::copyCCMenuItemSprite(transparentBtn);
    if (!seeThrough)
        return;
    const Size size = home->getContentSize();
    const Size own = seeThrough->getContentSize();
    // Stretches the copy to the size of the home button: 80 against 100 gives a scale of 0.8. An
    // empty size would divide by zero, so the copy then keeps its scale.
    if (own.width > 0 && own.height > 0)
    {
        seeThrough->setScaleX(size.width / own.width);
        seeThrough->setScaleY(size.height / own.height);
    }
    seeThrough->setAnchorPoint(home->getAnchorPoint());
    seeThrough->setPosition(home->getPosition() + Point(0, size.height + hud::adjusted(10)));
    // The copy is pointed at this HUD's menuCallback explicitly, so its presses don't depend on
    // what the copying carried over.
    seeThrough->setTarget({this, &HUDLayer::menuCallback});
    menu->addChild(seeThrough);
    setTransparentBtnImg(seeThrough);
}

/// A pie with a piece for each help that the farm still takes.
void HUDLayer::addFertilizerMenu()
{
    constexpr float pieceAngle = 72;
    // Refreshes neighborFertilizerLeft first, so that canHelpNeighbor and removeFertilizer start
    // from the count of this farm.
    setNeigborAvailableFertilizer();
    Sprite* const pie = hud::textures()->spriteWithFrameNameSafe("neighbours_pane01.png");
    const Size size = pie->getContentSize();
    const Point middle(size.width / 2, size.height / 2);
    addPicture(pie, "neighbours_pane02.png", middle + Point(0, hud::adjusted(2)), 10, 10);
    addPicture(pie, "neighbours_icon3.png", middle, 9, 9)->setAnchorPoint({0.5f, 0.35f});
    const int given = visited().getFertilizersCount();
    // Pieces get the tags 1 to 5 minus given, each turned a further 72 degrees, a fifth of the
    // circle. With given 2 there are pieces 1, 2 and 3 at 0, -72 and -144 degrees. The second
    // bound holds the pie at five even for a negative count.
    for (int i = 0; i < fertilizersOfPie - given && i < fertilizersOfPie; ++i)
        addPicture(pie, "neighbours_pane03.png", middle, i + 1, 5)->setRotation(-pieceAngle * static_cast<float>(i));
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(1);
    engine::Label* const count = engine::Label::create(pieText(given), font.fontFile, static_cast<float>(font.size));
    count->setPosition(size.width / 2, 0.35f * size.height);
    // Tag 12 is clear of the pieces and of the pictures 9 and 10, and as z-order it puts the text
    // above them.
    pie->addChild(count, pieLabelTag, pieLabelTag);

    Menu* const menu = Menu::create();
    menu->setPosition(-0.8f * hud::adjusted(hud::roundedCorner()), 0);
    MenuItemSprite* const item =
        MenuItemSprite::create(pie, nullptr, nullptr, {this, &HUDLayer::onNeighborFertilizerPressed});
    item->setIgnoreAnchor(false);
    item->setAnchorPoint({1, 0});
    item->setPosition(getWindow().width - hud::adjusted(5), static_cast<float>(static_cast<int>(hud::adjusted(50))));
    // updateFertilizerMenu finds the item again by this tag 1 and reaches the pie as its normal
    // image.
    menu->addChild(item, 0, 1);
    addChild(menu, 0, HUDTag::fertilizerMenu);
}

// Expects the count after the new help. Does nothing if the menu was never added, as on a
// stranger's farm.
void HUDLayer::updateFertilizerMenu(int given)
{
    Node* const menu = childByTag(HUDTag::fertilizerMenu);
    auto* const item = menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(1)) : nullptr;
    Node* const pie = item ? item->getNormalImage() : nullptr;
    if (!pie || given > fertilizersOfPie)
        return;
    // Takes off the piece with the highest tag left. When given goes from 2 to 3, the pieces are 1
    // to 3 and 5 + 1 - 3 names piece 3. Skipping a count would leave a piece behind.
    pie->removeChildByTag(fertilizersOfPie + 1 - given);
    if (auto* const count = dynamic_cast<engine::Label*>(pie->childByTag(pieLabelTag)))
        count->setString(pieText(given));
}

void HUDLayer::addUnfoldInfoBtnForFishingOrForNeighbor()
{
    Node* const root = childByTag(HUDTag::root);
    if (!(hud::isFishing() || GlobalData::instance()->isNeighbor()) || !root || !infoUnfoldBtn)
        return;
    // Taken in world coordinates while the button still has its parent; the new menu is then
    // placed at the same spot within the root, with the button at its origin.
    const Point place = infoUnfoldBtn->getParent()->convertToWorldSpace(infoUnfoldBtn->getPosition());
    // Its own menu is hidden here.
    const engine::Ref<MenuItemSprite> button(infoUnfoldBtn.get());
    button->removeFromParent();
    button->setPosition(0, 0);
    Menu* const menu = Menu::create();
    menu->setPosition(root->convertToNodeSpace(place));
    menu->addChild(button.get(), 0, HUDTag::infoUnfold);
    root->addChild(menu);
}

// Help with fertilizer

void HUDLayer::setNeigborAvailableFertilizer()
{
    neighborFertilizerLeft = visited().getFertilizersMaxCount() - visited().getFertilizersCount();
}

// Returns 0 if no help is possible, 1 while the helps given are below the free number, and 2
// beyond that. With 3 free helps, given 2 yields 1 and given 3 yields 2.
int HUDLayer::canHelpNeighbor()
{
    const int given = visited().getFertilizersCount();
    if (neighborFertilizerLeft <= 0 || given >= visited().getFertilizersMaxCount())
        return 0;
    return given < GlobalData::instance()->getFreeHelpNeighborTimes() ? 1 : 2;
}

// Books one help and returns false only if none was left. Without a current neighbour the local
// count still drops and the result is true, but no record, pie or signal is updated.
bool HUDLayer::removeFertilizer()
{
    if (neighborFertilizerLeft < 1)
        return false;
    --neighborFertilizerLeft;
    PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    if (!neighbor)
        return true;
    const int given = neighbor->getFertilizersCount() + 1;
    neighbor->setFertilizersCount(given);
    // Both records take the new count: this method counts on from the PlayerData, while
    // canHelpNeighbor and the pie's first drawing read visited().
    visited().setFertilizersCount(given);
    CStateRecorder::instance().addRecord("red_heart_left_count", std::to_string(neighborFertilizerLeft),
                                         neighbor->getDisplayId());
    updateFertilizerMenu(given);

    // The exact comparison brings the box at the fifth help and not at later ones. It is kept for
    // buddies, and a tick stored under friendHelpedKey by clickedButtonAtIndex stops it for good.
    if (given == fertilizersOfPie && neighbor->isBuddy() &&
        !ServerStoredData::instance()->getBoolAndCheckLocal(friendHelpedKey))
        QMCheckWindow::Show(friendHelpedFully,
                            getApp()->getLocalizationManager()->getStringWithInt("buddy_help_fertilizer_tip3",
                                                                                 visited().getFertilizersMaxCount()),
                            this, "", Zentik::localized("buddy_help_fertilizer_dont_show"), Zentik::localized("OK"));
    // Shown with the last help, and the flag is set first so that the tip doesn't return while it
    // stands.
    if (neighborFertilizerLeft < 1 && !GlobalData::instance()->getHaveHelpedNeighbor())
    {
        GlobalData::instance()->setHaveHelpedNeighbor(true);
        addChild(TipUiUtils::getNPCTip(Zentik::localized("neighbor_have_helped_guide"), Zentik::localized("OK")));
    }
    getApp()->getEventCenter()->sigBuddyFertilizeCountChanged(given, visited().getFertilizersMaxCount());
    return true;
}

// The button's index plays no part; only a ticked box stores anything, and the window's tag
// decides under which key.
void HUDLayer::clickedButtonAtIndex(int, QMCheckWindow* window, bool ticked)
{
    if (!ticked || !window)
        return;
    if (window->getTag() == friendHelpedFully)
        ServerStoredData::instance()->setBoolForKey(friendHelpedKey, true);
    else if (window->getTag() == HUDTag::autoBargainNote)
        ServerStoredData::instance()->setBoolForKey("noAutoBargainSwichOnConfirm", true);
}

// The way on, and home

void HUDLayer::neighborListButtonPressed(engine::Object*)
{
    playClick();
    ConstLayer::sharedInstance()->reset();
    GameScene::sharedInstance()->showNeighborLayer();
}

void HUDLayer::backHomeButtonPressed(engine::Object* sender)
{
    // Going home may take the HUD and its menu down, so the sender is held until it has been
    // disabled below.
    const engine::Ref<engine::Object> button(sender);
    playClick();
    // The next visit may be on its way. Should it fail, this button leads home.
    if (!hud::isFishing() && controllers()->getSceneManager()->isOnTheWay())
        return;
    backHomeFromNeighborOrFishing();
    if (auto* const item = dynamic_cast<engine::MenuItem*>(sender))
        item->setEnabled(false);
}

// Repeats the test for a scene change under way, so a caller other than the button can't start a
// second one. Fishing has its own exit and touches none of the visit's state.
void HUDLayer::backHomeFromNeighborOrFishing()
{
    GlobalData& session = *GlobalData::instance();
    ConstLayer::sharedInstance()->reset();
    if (hud::isFishing())
        return CFishingScene::exit();
    if ((!session.isNeighbor() && !session.isStranger()) || controllers()->getSceneManager()->isOnTheWay())
        return;
    if (CTaskGuideLayer::isInProgress(TaskGuideNeighborFertilize))
        CTaskGuideLayer::instance()->updateToNextStep();
    // Runs before the stranger flag is cleared, so the script gets the state of the visit. The
    // stored scene is then reset, which keeps a later return from running the script again.
    if (neighbors()->getToPrevSceneWhenBackFromNeighbor() &&
        neighbors()->getPrevSceneBeforeVisitNeighbor() == SceneTypeThirdFarm)
    {
        CLuaHelper::executeGlobalFunction("family/scene3/scene3_helper.lua", "Scene3_NotMyFarm", {!session.isMyFarm()});
        neighbors()->setPrevSceneBeforeVisitNeighbor(SceneTypeDefault);
    }
    session.setStranger(false);
    // Empties the banner but leaves the node itself in place under its tag.
    if (Node* const banner = childByTag(HUDTag::neighbourRewardBanner))
        banner->removeAllChildren();
    QMGameStateController::instance()->sendNeighborGameStateCall(nullptr);
}

void HUDLayer::switchNeighorFarm(engine::Object* sender)
{
    if (!GlobalData::instance()->isNeighbor() || !dynamic_cast<engine::MenuItem*>(sender))
        return;
    // Just these two farms can be swapped: the default one leads to the second and the second back
    // to the default. In any other scene the press is ignored.
    const SceneType shown = neighbors()->getNeighborLoadingScence();
    if (shown != SceneTypeDefault && shown != SceneTypeSecondFarm)
        return;
    neighbors()->visitNeighborFarm(neighbors()->getVisitingNeighbor(),
                                   shown == SceneTypeDefault ? SceneTypeSecondFarm : SceneTypeDefault, true);
}
