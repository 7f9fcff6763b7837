/*
 * Builds the ring of buttons around a moved object and switches its buttons on and off. The
 * constructor notes what kind of object it is, and createView() then makes either the small ring
 * of a new plot or the common one, whose buttons depend on the object and the map's state. Buttons
 * are found again by their tags, so a switch for a button that the ring doesn't have does nothing.
 * The tick is also kept as a member, which lets it be enabled in both rings. The presses end in
 * handlers of the same class, and scripts reach it through the binding at the end.
 */
#include "Game/Objects/Popups/MoveSelectionPopup.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideLayer.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdarg>
#include <string_view>

using engine::MenuItem;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
/// The disabled look is the usual one without its colours.
constexpr const char* grey = "";
constexpr const char* storeSign = "panelui_ba.png";
constexpr const char* sellSign = "panelui_icon4.png";
// Between two neighbouring buttons of the row.
constexpr int gap = 10;
// Set once the hand has pointed at the button of a new plot.
constexpr const char* novicePlotKey = "novice_plot_showed";

// The ring whose view was created last. Being weak, it doesn't keep a closed ring alive.
engine::Weak<MoveSelectionPopup> latest;

bool isShowingName(int state)
{
    // The states of putting things into storage. Taking them out shows no name.
    return state == GameMapState_collectable_move_in || state == GameMapState_treeStorage;
}

/// The signs of tools get a disc, which the HUD's own buttons have below them.
Sprite* makeFace(const char* frame, bool isGrey)
{
    Sprite* const sign = makeSprite(frame);
    // The disc is a sprite of its own and has to be turned grey as well.
    sign->setGrayMode(isGrey);
    if (const std::string_view name = frame; name != storeSign && name != sellSign)
        return sign;
    constexpr float signPart = 0.62f;
    Sprite* const disc = makeSprite("panelui_moveselection_disc.png");
    disc->setGrayMode(isGrey);
    const Size size = disc->getContentSize();
    sign->setPosition(size.width / 2, size.height / 2);
    // Makes the sign 0.62 of the disc's height, whatever the size of its picture: with a disc of
    // 100 and a sign of 40 the scale is 1.55, and the sign comes out 62 high. The maximum avoids a
    // division by zero for an empty picture.
    sign->setScale(signPart * size.height / std::max(1.0f, sign->getContentSize().height));
    disc->addChild(sign);
    return disc;
}

float widthOf(const engine::Node* item)
{
    // With the scale, because the store buttons are scaled to fit the ring.
    return item->getContentSize().width * item->getScaleX();
}
}

// The menu

UselessMenu* UselessMenu::menuWithItems(MenuItem* item, ...)
{
    auto* const menu = new UselessMenu;
    va_list more;
    va_start(more, item);
    const bool isMade = menu->init();
    for (; isMade && item; item = va_arg(more, MenuItem*))
        menu->addChild(item);
    va_end(more);
    return engine::autoreleased(menu, isMade);
}

void UselessMenu::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // The end of a touch counts when this menu was following one. Otherwise it is dropped before
    // the base class sees it.
    if (m_state == engine::MenuState::Tracking)
        Menu::ccTouchEnded(touch, event);
}

// Life

MoveSelectionPopup* MoveSelectionPopup::create(AreaBase* object, bool isNew, bool isPlacing)
{
    // Rings made here have no sell button, as the last argument is false.
    return engine::autoreleased(new MoveSelectionPopup(object, isNew, isPlacing, false));
}

MoveSelectionPopup* MoveSelectionPopup::onScreen()
{
    // A ring that was created but isn't running doesn't count, nor does one that was removed.
    return latest && latest->isRunning() ? latest.get() : nullptr;
}

MoveSelectionPopup::MoveSelectionPopup(AreaBase* object, bool isNew, bool isPlacing, bool showSellButton)
    : m_area(object), m_isNew(isNew), m_isPlacing(isPlacing), m_showSellButton(showSellButton)
{
    // Without an object the three kinds keep their defaults until createView() gets them from its
    // caller.
    if (!object)
        return;
    RoadController* const roads = RoadController::sharedInstance();
    const AreaType type = object->m_areaData->getAreaType();
    m_isRoadOrPond = roads->isRoadsObjectItemId(object->getId()) || roads->isPondObjectItemId(object->getId());
    m_isDecoration = type == AreaTypeDecorations;
    m_isSoil = type == AreaTypeSoil;
}

MoveSelectionPopup::~MoveSelectionPopup() = default;

GameMap* MoveSelectionPopup::getMap() const
{
    // Goes by the scene that owns the object, which needn't be the shared one. The scene must
    // exist, while the map layer may be null, and callers check for that.
    GameScene* const scene = m_area ? GameScene::getSceneByType(m_area->getOwnerScene()) : GameScene::sharedInstance();
    return scene->getGameMapLayer();
}

void MoveSelectionPopup::createView(bool isRoadOrPond, bool isDecoration, bool isSoil)
{
    // The arguments count just for a ring without an object. With one, the constructor has already
    // decided.
    if (!m_area)
    {
        m_isRoadOrPond = isRoadOrPond;
        m_isDecoration = isDecoration;
        m_isSoil = isSoil;
    }
    latest = this;
    getApp()->getTextureManager()->loadTextureSheet("panelui.plist");
    // The ring of a new plot has a single button, which selects the plot. The common ring has the
    // whole row.
    if (m_isNew)
        createSoilView();
    else
        createCommonView();
}

// The ring

MenuItemLabelImage* MoveSelectionPopup::makeButton(int tag, const char* normalFrame, const char* disabledFrame,
                                                   const engine::MenuHandler& handler)
{
    // The disabled look has three forms: null gives none, the constant grey takes the normal
    // picture without colours, and anything else is a picture of its own.
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    Sprite* disabled = nullptr;
    // This compares pointers and not text, so callers have to pass the constant grey itself.
    if (disabledFrame)
        disabled = makeFace(disabledFrame == grey ? normalFrame : disabledFrame, disabledFrame == grey);
    MenuItemLabelImage* const button = MenuItemLabelImage::create(
        "", font.fontFile, static_cast<float>(font.size), makeFace(normalFrame, false), nullptr, disabled, handler);
    button->setTag(tag);
    return button;
}

void MoveSelectionPopup::createCommonView()
{
    Sprite* const background = makeSprite("panelui_moveselection_back.png");
    background->setAnchorPoint({0.5f, 0});
    addChild(background, 0, MoveRingTag::background);
    // Must be set before makeExtraButtons(), which measures the store button against its height.
    m_bgSprite = background;

    MenuItemLabelImage* const tick =
        makeButton(MoveRingTag::tick, "panelui_moveselection1.png", "panelui_moveselection1_0.png",
                   {this, &MoveSelectionPopup::tickPressed});
    MenuItemLabelImage* const rotate =
        makeButton(MoveRingTag::rotate, "panelui_moveselection2.png", "panelui_moveselection2_0.png",
                   {this, &MoveSelectionPopup::rotatePressed});
    MenuItemLabelImage* const cross = makeButton(MoveRingTag::cross, "panelui_moveselection3.png", nullptr,
                                                 {this, &MoveSelectionPopup::crossPressed});
    MenuItemLabelImage* const crossProduct =
        makeButton(MoveRingTag::crossProduct, "panelui_moveselection4.png", "panelui_moveselection4_0.png",
                   {this, &MoveSelectionPopup::crossProductButton});
    // Hidden until switchToCrossProductButton() exchanges it for the tick.
    crossProduct->setVisible(false);
    m_tickBtn = tick;
    // The handlers of these two refuse during a guide too. Here they also look disabled.
    if (CGuideService::instance()->getGuideLayer())
    {
        rotate->setEnabled(false);
        cross->setEnabled(false);
    }

    engine::Menu* const menu = engine::Menu::create();
    // The farm would take a tap between the buttons or on a grey one, and the object would go there.
    MenuItem* const row = MenuItem::create();
    menu->addChild(row);
    for (MenuItem* const item : {tick, rotate, cross, crossProduct})
        menu->addChild(item);
    const std::vector<MenuItem*> extra = makeExtraButtons();
    for (MenuItem* const item : extra)
        menu->addChild(item);
    constexpr float usualButtons = 3;
    // The picture is made for three buttons and is stretched for more: two extra ones give a scale
    // of 5/3.
    background->setScaleX((usualButtons + static_cast<float>(extra.size())) / usualButtons);
    addChild(menu, 1, MoveRingTag::menu);
    // The buttons must already be in the menu, since alignButtons() looks them up there. It
    // returns the width of the whole row, which this item then covers.
    row->setContentSize({alignButtons(menu), tick->getContentSize().height});
    // Comes after the alignment, which gives the tick its place. This button isn't in the aligned
    // row and takes no width.
    crossProduct->setPosition(tick->getPosition());
    menu->setAnchorPoint({0.5f, 0.5f});
    menu->setPosition(-3, background->getContentSize().height / 2 + 5);

    const GameMap* const map = getMap();
    const int state = map ? map->getState() : GameMapState_normal;
    // Objects that can't be flipped have nothing to rotate, and neither has one that goes into
    // storage.
    if ((m_area && !m_area->m_areaData->getFlipable()) || isShowingName(state))
        rotate->setEnabled(false);
    if (m_area && isShowingName(state))
        showName();
}

// The cases exclude each other, and the first that fits wins. A combinable object therefore gets
// no button to store or sell it. A mere part can be combined; a base also shows its display button
// and, when it can grow, the one for levelling up. That makes three extra buttons at most.
std::vector<MenuItem*> MoveSelectionPopup::makeExtraButtons()
{
    std::vector<MenuItem*> buttons;
    if (m_area && m_area->isCombinable())
    {
        buttons.push_back(makeButton(MoveRingTag::combine, "panelui_moveselection6.png", grey,
                                     {this, &MoveSelectionPopup::combinePressed}));
        if (!m_area->isCombinableBase())
            return buttons;
        buttons.push_back(makeButton(MoveRingTag::display, "panelui_moveselection8.png", grey,
                                     {this, &MoveSelectionPopup::displayBtnPressed}));
        if (controllers()->getCombineController()->canLevelUp(m_area))
        {
            buttons.push_back(makeButton(MoveRingTag::levelUp, "panelui_moveselection7.png", grey,
                                         {this, &MoveSelectionPopup::levelUpPressed}));
            m_levelupBtn = buttons.back();
        }
    }
    else if (m_showSellButton)
        buttons.push_back(
            makeButton(MoveRingTag::sell, sellSign, grey, {this, &MoveSelectionPopup::sellButtonPressed}));
    else if (m_area && m_area->m_areaData->getAreaType() == AreaTypeFurniture)
    {
        buttons.push_back(makeButton(MoveRingTag::moveToWarehouse, "panelui_treemove.png", grey,
                                     {this, &MoveSelectionPopup::moveToWarehousePressed}));
        // A callback set before the view was made takes effect here; a later one goes through
        // setWarehouseBtnEnabled().
        buttons.back()->setEnabled(m_moveToWarehouseCallback != nullptr); // only scripts store furniture
    }
    else if (MenuItem* const store = makeStoreButton())
        buttons.push_back(store);
    return buttons;
}

/// What was placed before can be stored or sold from the ring.
MenuItem* MoveSelectionPopup::makeStoreButton()
{
    // Null when the ring should have no such button. Roads and ponds are asked about before
    // decorations, which decides the picture; both lead to roadPondStore().
    GameMap* const map = getMap();
    const int state = map ? map->getState() : GameMapState_normal;
    // Without a map the state is normal and the method ends here, so the map can be used below.
    if (state != GameMapState_move && state != GameMapState_mapEdit)
        return nullptr;
    MenuItem* button = nullptr;
    if (m_isRoadOrPond || m_isDecoration)
        button = makeButton(MoveRingTag::store, m_isRoadOrPond ? "allbutton05.png" : storeSign, nullptr,
                            {this, &MoveSelectionPopup::roadPondStore});
    else if (m_isSoil &&
             (state == GameMapState_move || (map->getMapEditLayer() && map->getMapEditLayer()->isInCurrentMirror())))
        button = makeButton(MoveRingTag::soilSell, sellSign, nullptr, {this, &MoveSelectionPopup::sellSoid});
    // Fits the button to 0.8 of the ring's height: a ring of 100 and a button of 50 give a scale
    // of 1.6. alignButtons() runs later and reckons with the scaled width.
    if (button)
        button->setScale(0.8f * m_bgSprite->getContentSize().height / std::max(1.0f, button->getContentSize().height));
    return button;
}

float MoveSelectionPopup::alignButtons(engine::Menu* menu)
{
    // From left to right. A button whose tag is missing here is neither placed nor counted, which
    // is meant for the one that shares the tick's place.
    constexpr int order[] = {MoveRingTag::tick,    MoveRingTag::rotate,          MoveRingTag::cross,
                             MoveRingTag::combine, MoveRingTag::display,         MoveRingTag::levelUp,
                             MoveRingTag::sell,    MoveRingTag::moveToWarehouse, MoveRingTag::store,
                             MoveRingTag::soilSell};
    std::vector<engine::Node*> buttons;
    // Starts one gap short, since n buttons have n - 1 gaps. Three buttons of 60 make 200, and
    // their centres lie at -70, 0 and 70. Hidden buttons keep their place.
    float width = -gap;
    for (const int tag : order)
        if (engine::Node* const button = menu->childByTag(tag))
        {
            buttons.push_back(button);
            width += widthOf(button) + gap;
        }
    float left = -width / 2;
    for (engine::Node* const button : buttons)
    {
        button->setPosition(left + widthOf(button) / 2, 0);
        left += widthOf(button) + gap;
    }
    return width;
}

/// Under the object, while many of its kind are placed one after another.
void MoveSelectionPopup::showName()
{
    const Zentik::CGraphicsContext* const screen = getApp()->getGraphicsContext();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    const std::string name = m_area->m_areaData->getName();
    const Size box(screen->adjustedX(150), screen->adjustedY(30));
    // The factor fits the name into the box. The size is then cut to a whole number, so 20 with a
    // factor of 0.87 gives 17.
    const float factor = getApp()->getUIContext()->getFontScalingFactor(name.c_str(), font.fontFile, font.size, box);
    const auto size = static_cast<float>(static_cast<int>(factor * static_cast<float>(font.size)));
    engine::Label* const label = engine::Label::create(name, font.fontFile, size);
    label->enableStroke({0, 0, 0}, 1);
    label->setPosition(0, m_area->getProgressViewBottomPosition().y);
    addChild(label, 2);
    addStrip(*label);
}

// The ring of a new plot

void MoveSelectionPopup::createSoilView()
{
    Sprite* const background = makeSprite("panelui_moveselection_back1.png");
    // The negative anchor lifts the picture above the ring's origin by a fifth of its height.
    background->setAnchorPoint({0.5f, -0.2f});
    background->setScale(engine::Director::instance()->getContentScaleFactor());
    addChild(background, 0, MoveRingTag::soilBackground);
    m_bgSprite = background;

    auto* const button = engine::MenuItemImage::create();
    button->setNormalImage(makeSprite("panelui_moveselection1.png"));
    button->setSelectedImage(makeSprite("panelui_moveselection1.png"));
    button->setDisabledImage(makeSprite("panelui_moveselection1_0.png"));
    // Goes to tipPressed() and not to tickPressed(): this button selects the plot and doesn't
    // finalize its position.
    button->setTarget({this, &MoveSelectionPopup::tipPressed});
    menuItemSelected(button);
    // Lets enableTick() and disableTick() work here too. getButton() looks for the menu of the
    // common ring and finds nothing in this one.
    m_tickBtn = button;
    const Size size = background->getContentSize();
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(button);
    menu->setPosition(size.width * 0.5f, size.height * 0.55f);
    // A child of the background, so the position above is measured in the picture, and the menu is
    // scaled along with it.
    background->addChild(menu, 0, MoveRingTag::soilMenu);

    CGuideService* const guide = CGuideService::instance();
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    // The hand shows when a guide runs or asks for it, and then once. After that it comes back
    // just when the task guide has set its focus flag, which is cleared below so that one request
    // gives one hand.
    if ((!guide->isInGuideMode() && !guide->isNeedShowSoilHand()) ||
        (defaults->getBool(novicePlotKey) && !CTaskGuideLayer::getFocusPlowConfirmBtn()))
        return;
    const Size item = button->getContentSize();
    showArrowAndLightWave(button, {item.width / 2, item.height / 2});
    defaults->setBool(novicePlotKey, true);
    defaults->flush();
    CTaskGuideLayer::setFocusPlowConfirmBtn(false);
}

// The point is in the node's own coordinates, as both the wave and the hand become its children.
void MoveSelectionPopup::showArrowAndLightWave(engine::Node* node, const Point& point)
{
    Sprite* const wave = makeSprite("noviceguide_wave0.png");
    wave->setScale(3);
    wave->setColor({255, 255, 0});
    wave->setPosition(point);
    // Swells to 4.5 and shrinks to 2.7 in a cycle of 0.8 seconds, for as long as the wave exists.
    wave->runAction(engine::RepeatForever::create(
        engine::Sequence::create({engine::ScaleTo::create(0.4f, 4.5f), engine::ScaleTo::create(0.4f, 2.7f)})));
    node->addChild(wave);
    GuideHand* const hand = GuideHand::create();
    node->addChild(hand);
    hand->pointAt(point);
}

// Which buttons can be pressed

MenuItemLabelImage* MoveSelectionPopup::getButton(int tag) const
{
    // Null before createView(), in the ring of a new plot, and for a button that this object
    // didn't get. The setters below rely on this and then do nothing.
    engine::Node* const menu = childByTag(MoveRingTag::menu);
    return menu ? dynamic_cast<MenuItemLabelImage*>(menu->childByTag(tag)) : nullptr;
}

void MoveSelectionPopup::setButtonVisible(bool visible, int tag)
{
    if (engine::Node* const button = getButton(tag))
        button->setVisible(visible);
}

void MoveSelectionPopup::setButtonEnabled(bool enabled, int tag)
{
    if (MenuItem* const button = getButton(tag))
        button->setEnabled(enabled);
}

void MoveSelectionPopup::disableTick()
{
    // Goes by the member and not by the tag, so it works in both rings.
    if (m_tickBtn)
        m_tickBtn->setEnabled(false);
}

void MoveSelectionPopup::enableTick()
{
    if (m_tickBtn)
        m_tickBtn->setEnabled(true);
}

void MoveSelectionPopup::disableCombine()
{
    // All three go together, though a ring may have just some of them.
    for (const int tag : {MoveRingTag::combine, MoveRingTag::levelUp, MoveRingTag::display})
        setButtonEnabled(false, tag);
}

void MoveSelectionPopup::enableCombine()
{
    // Not the plain opposite of disableCombine(): during placing, the other two stay disabled.
    setButtonEnabled(true, MoveRingTag::combine);
    // What isn't paid or put down yet neither grows nor opens its panel of parts.
    for (const int tag : {MoveRingTag::levelUp, MoveRingTag::display})
        setButtonEnabled(!m_isPlacing, tag);
}

void MoveSelectionPopup::setRotateVisible(bool visible)
{
    setButtonVisible(visible, MoveRingTag::rotate);
}

void MoveSelectionPopup::setTickVisible(bool visible)
{
    setButtonVisible(visible, MoveRingTag::tick);
}

void MoveSelectionPopup::setCrossVisible(bool visible)
{
    setButtonVisible(visible, MoveRingTag::cross);
}

void MoveSelectionPopup::setRotateEnabled(bool enabled)
{
    setButtonEnabled(enabled, MoveRingTag::rotate);
}

void MoveSelectionPopup::setCrossEnabled(bool enabled)
{
    setButtonEnabled(enabled, MoveRingTag::cross);
}

void MoveSelectionPopup::setWarehouseBtnEnabled(bool enabled)
{
    setButtonEnabled(enabled, MoveRingTag::moveToWarehouse);
}

void MoveSelectionPopup::switchToCrossProductButton(bool on)
{
    // The two buttons lie at the same place, so one must be hidden whenever the other shows.
    setButtonVisible(on, MoveRingTag::crossProduct);
    setTickVisible(!on);
}

// Registered during static initialization. Scripts use the names in quotes, so renaming a C++
// method alone doesn't disturb them. setMenuPriority is accepted and has no effect. The callbacks
// for selling, storing and selling plots are not bound here, so they can be set from C++ but not
// through this table.
static const auto binding = engine::ScriptClass<MoveSelectionPopup, engine::Layer>("Game", "MoveSelectionPopup")
                                .function("create", &MoveSelectionPopup::create)
                                .method("createView", &MoveSelectionPopup::createView)
                                .method("tickPressed", &MoveSelectionPopup::tickPressed)
                                .method("crossPressed", &MoveSelectionPopup::crossPressed)
                                .method("rotatePressed", &MoveSelectionPopup::rotatePressed)
                                .method("tipPressed", &MoveSelectionPopup::tipPressed)
                                .method("tickPressedAndClose", &MoveSelectionPopup::tickPressedAndClose)
                                .method("continueTickPress", &MoveSelectionPopup::continueTickPress)
                                .method("disableTick", &MoveSelectionPopup::disableTick)
                                .method("enableTick", &MoveSelectionPopup::enableTick)
                                .method("disableCombine", &MoveSelectionPopup::disableCombine)
                                .method("enableCombine", &MoveSelectionPopup::enableCombine)
                                .method("setRotateVisible", &MoveSelectionPopup::setRotateVisible)
                                .method("setTickVisible", &MoveSelectionPopup::setTickVisible)
                                .method("setCrossVisible", &MoveSelectionPopup::setCrossVisible)
                                .method("setRotateEnabled", &MoveSelectionPopup::setRotateEnabled)
                                .method("setCrossEnabled", &MoveSelectionPopup::setCrossEnabled)
                                .method("setWarehouseBtnEnabled", &MoveSelectionPopup::setWarehouseBtnEnabled)
                                .method("switchToCrossProductButton", &MoveSelectionPopup::switchToCrossProductButton)
                                .method("setMenuPriority", [](MoveSelectionPopup*) {})
                                .method("setTickFuncCallback", &MoveSelectionPopup::setTickFuncCallback)
                                .method("setCrossFuncCallback", &MoveSelectionPopup::setCrossFuncCallback)
                                .method("setCrossProudctCallback", &MoveSelectionPopup::setCrossProudctCallback)
                                .method("setRotateFuncCallback", &MoveSelectionPopup::setRotateFuncCallback)
                                .method("setMoveToWarehouseCallback", &MoveSelectionPopup::setMoveToWarehouseCallback);
