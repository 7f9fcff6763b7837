/*
 * Runs the dish table on the map, at home and on a neighbour's farm. At home a tap plays an
 * animation, sends "openCookActivity" and opens the UI at once, then again shortly after the
 * answer. At a neighbour's a tap sends "eatDish", and the answer brings the reward. Answers arrive
 * in onRequestUpdateDone(), which handles an eaten dish itself and passes other replies to the
 * activity's script. The shared sm_neighborData says whether there is a dish and what it gives, so
 * it has to be filled before onEnter() or a tap reads it.
 */
#include "Game/Houses/DishTable/CDishTable.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Houses/DishTable/CDishTableUpdateRequest.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/CRewardAnimator.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/ActivityBubble.h"
#include "Library/Debugging/Logging.h"

#include <string_view>

namespace
{
constexpr int tableTag = 1119;
constexpr const char* feature = "cook_activity";
constexpr int foodReady = 1;
constexpr int noStatus = -1;

bool loadScript()
{
    return getApp()->getFeatureManager()->loadScript(feature, "controller.lua");
}

/// What a function of the loaded script answers, if it does.
CLuaHelper::Values callScript(const char* function, const CLuaHelper::Values& parameters = {})
{
    // The result of the call is dropped here, so callers have to check for an empty list before
    // they take the first answer.
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction(function, parameters, answers, 1);
    return answers;
}

void warn(const char* text)
{
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogWarning, LogCategory::DishTable, "%s", text);
}
}

// One record serves whichever table is on the map, and it outlives the table when the player
// travels.
CANeighborData CDishTable::sm_neighborData;

CDishTable* CDishTable::create(AreaData* record)
{
    // The table goes to the autorelease pool before init(), so a failed init() can return null
    // without deleting anything.
    auto* const table = engine::autoreleased(new CDishTable(record));
    return table->init() ? table : nullptr;
}

CDishTable* CDishTable::getInstanceIfExist()
{
    // The cast also gives null if the area found is of another class.
    return dynamic_cast<CDishTable*>(CGameMapHelper::getAreaByKind("dish_table"));
}

CDishTable::CDishTable(AreaData* record) : ConstructableBuilding(record)
{
    m_feature = getApp()->getFeatureManager()->getFeature(feature);
    setTag(tableTag);
}

CDishTable::~CDishTable() = default;

bool CDishTable::init()
{
    if (!ConstructableBuilding::init())
        return false;
    // Only onAssignCCBMemberVariable() sets the bubble, so it is null when the layout has no menu
    // item of that name.
    if (m_bubbleButton)
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
        menuItemAddFontAndSelected("", font.fontFile, font.size, m_bubbleButton, true, false);
    }
    showNewStageTag(true);
    return true;
}

void CDishTable::onEnter()
{
    ConstructableBuilding::onEnter();
    // At a neighbour's without a dish to eat, the other branch runs and asks the script for its
    // status, just as at home.
    if (GlobalData::instance()->isNeighbor() && canEatNeighborDish())
    {
        runAnimation("paopao");
        std::vector<CollectRewardData> rewards;
        getRewarList(rewards);
        // Fetches the reward's resources on arrival, ahead of the animation that
        // onEatNeighborDishFinished() starts.
        CRewardAnimator::downloadResources(rewards);
    }
    else if (updateStatus() == foodReady)
        runAnimation("foodidle");

    // init() has already shown the tag; here the script decides whether it stays visible.
    showNewStageTag(CLuaHelper::askBool("cook_activity/controller.lua", "CookActivity_ShouldShowTips"));
}

void CDishTable::showNewStageTag(bool show)
{
    const GlobalData& session = *GlobalData::instance();
    // The tag is made on the first call that wants it shown, and not at all during an FC visit or
    // at a stranger's. Later calls reuse it.
    if (show && !m_newStageTag && !session.isFCVisit && !session.isStranger())
    {
        constexpr float above = 1.3f;
        m_newStageTag = ActivityBubble::create();
        if (!m_newStageTag)
            return;
        // Sits above the table's top edge: with a height of 100 the tag is placed at 130.
        m_newStageTag->setPosition(0, above * getContentSize().height);
        m_newStageTag->setScale(engine::Director::instance()->getContentScaleFactor());
        addChild(m_newStageTag);
    }
    // Hiding a tag that was never made ends here.
    if (!m_newStageTag)
        return;
    m_newStageTag->playAnim("idle");
    m_newStageTag->setVisible(show);
}

// The activity's script

int CDishTable::updateStatus()
{
    // A script that doesn't load and a call without an answer both give -1. That never equals
    // foodReady, so callers fall back to their plain animation.
    if (!loadScript())
        return noStatus;
    const CLuaHelper::Values answers = callScript("updateStatus");
    if (!answers.empty())
        return CLuaHelper::getIntValue(answers.front());
    warn("CDishTable::updateStatus: Failed to lua_pcall updateStatus function");
    return noStatus;
}

void CDishTable::preloadUI(float)
{
    // Has the script drop its old data first, so the UI doesn't open on what an earlier visit
    // left.
    if (loadScript())
        CLuaHelper::executeGlobalFunction("cleanData");
    // This first opening turns the sound flag off; internalOpenUI() turns it on for the second
    // one, so a single tap doesn't ask for the sound twice.
    m_playsOpenSound = false;
    openUI();
}

void CDishTable::internalOpenUI(float)
{
    // This runs after a delay, in which the player may have left the table.
    if (!isPlayerStillAt(*this))
        return;
    m_playsOpenSound = true;
    openUI();
}

// At home

void CDishTable::onTappedInHome()
{
    // The status is asked before the request and before preloadUI() cleans the script's data, so
    // the animation fits what the player tapped.
    runAnimation(updateStatus() == foodReady ? "foodclick" : "click");
    requestUpdate("openCookActivity");
    showNewStageTag(false);
    preloadUI();
}

void CDishTable::requestUpdate(const char* name)
{
    constexpr int longestWait = 60;
    CLoadingScreen::show(true);
    // The loading screen shown above is taken down again by the request, in process() or
    // processError().
    QMGameStateController::instance()->sendAfterSave(new CDishTableUpdateRequest(name), longestWait);
}

// At a neighbour's

void CDishTable::onBubbleTouched(engine::Object*)
{
    onTappedInNeighbor();
}

void CDishTable::onTappedInNeighbor()
{
    // Without a dish the tap is treated like one on any other building.
    if (!canEatNeighborDish())
        return ConstructableBuilding::onTappedInNeighbor();
    CLoadingScreen::show(true);
    auto* const request = new CDishTableUpdateRequest("eatDish");
    // The uid is stored in the request as well as sent, so that process() can tell whether the
    // player is still on that farm when the answer comes.
    request->setNeighbor(controllers()->getNeighborController()->getLastVisitedNeighborUid());
    QMGameStateController::instance()->syncWebService(request);
}

void CDishTable::getRewarList(std::vector<CollectRewardData>& rewards)
{
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    const CANeighborData& dishes = sm_neighborData;
    // Both ends count: from 100 to 200, a time of 200 still gives the dated item and 201 the usual
    // one. If no dates were sent both are 0, and any real server time lies past them.
    const bool isDated = now >= dishes.m_nDateRewardStartTime && now <= dishes.m_nDateRewardEndTime;
    const int itemId = isDated ? dishes.m_nDateRewardItemId : dishes.m_nRewardItemId;
    // Appends one piece of the item and leaves what the list already holds.
    rewards.emplace_back().parse(std::to_string(itemId).c_str(), 1);
}

void CDishTable::onEatNeighborDishFinished()
{
    PlayerData* const neighbor = CNeighborList::sharedNeighborList()->getCurrentNeighbor();
    if (neighbor)
        neighbor->setHasDishToEat(false);
    runAnimation("paopaoclose");
    std::vector<CollectRewardData> rewards;
    // Picks by the server time of this moment, so the reward can differ from the one fetched in
    // onEnter() if a dated period began or ended in between.
    getRewarList(rewards);
    CRewardAnimator::startAnimation(this, rewards, true);
    // From here canEatNeighborDish() is false, which makes onRequestUpdateDone() ignore a second
    // answer to "eatDish".
    sm_neighborData.m_bCanEatNieghborDish = false;
    // Counted here rather than read from the reply: 2 becomes 3, and 3 is what
    // sigEatCountChanged() reports below.
    ++sm_neighborData.m_nCurrEatCount;

    HUDLayer* const hud = hudOnScreen();
    const engine::Node* const friendship = hud ? hud->getCloseReteNode() : nullptr;
    // Friendship points are added only while the HUD shows their node.
    if (friendship && friendship->isVisible())
    {
        const CLuaHelper::Values answers = loadScript() ? callScript("DHT_GetEatCloseFriendXP") : CLuaHelper::Values();
        const engine::Node* const picture = m_layout ? m_layout.get() : m_baseSprite.get();
        const engine::Size size = picture->getContentSize();
        // The points start from the middle of the picture's top edge: for a size of 200 by 100
        // that is (100, 100), turned into world coordinates. Without an answer from the script 0
        // points are added.
        controllers()->getNeighborController()->addBuddyExp(
            neighbor, true, picture->convertToWorldSpace({size.width / 2, size.height}), nullptr,
            answers.empty() ? 0 : CLuaHelper::getIntValue(answers.front()));
    }
    getApp()->getEventCenter()->sigEatCountChanged(sm_neighborData.m_nCurrEatCount);
    getApp()->getEventCenter()->sigGameEvent({"eatDish", "cook_activity_eat_num", 1});
}

// Answers

bool CDishTable::checkAndShowErrorMsg(Zentik::IDataObject* reply)
{
    // A missing reply or one that isn't a dictionary counts as no error, so a caller that needs
    // real data has to check for it separately.
    const std::string error = reply && reply->isDictionary() ? reply->getString("error", "") : "";
    if (error.empty())
        return false;
    // The server's error text serves as the key for the localized message.
    QMAlertWindow::Show(0, Zentik::localized(error.c_str()), nullptr, Zentik::localized("OK"));
    return true;
}

void CDishTable::onRequestUpdateDone(const char* name, Zentik::IDataObject* reply)
{
    constexpr float openingDelay = 0.1f;
    // Keeps the table alive to the end of this method, even if the script or an event handler lets
    // go of it.
    const engine::Ref<CDishTable> self(this);
    const std::string_view request = name;
    CLoadingScreen::dismiss();
    const bool isRefused = checkAndShowErrorMsg(reply);
    if (request == "eatDish")
    {
        // Without a document nobody knows that the dish was eaten, and a second tap may have asked again.
        if (!isRefused && reply && reply->isDictionary() && canEatNeighborDish())
            onEatNeighborDishFinished();
        return;
    }
    // Waits a moment before the second opening, and does so even when an error was shown.
    if (request == "openCookActivity")
        scheduleOnce({this, &CDishTable::internalOpenUI}, openingDelay);

    if (!loadScript())
        return;
    // The reply is passed with its type name, which tells the script side what kind of object the
    // pointer is.
    const CLuaHelper::Values answers = callScript("onRequestFinished", {name, {reply, "IDataObject"}});
    if (answers.empty())
        warn("CDishTable::onRequestUpdateDone: Failed to lua_pcall onRequestFinished function");
    else if (!CLuaHelper::getBoolValue(answers.front()))
        warn("CDishTable::onRequestUpdateDone: return false on onRequestFinished");
}

// What the layout binds

bool CDishTable::onAssignCCBMemberVariable(engine::Object*, const char* name, engine::Node* node)
{
    if (std::string_view(name) != "bubble")
        return false;
    // A node of that name but another class leaves the button null, and the result then reports it
    // as not assigned.
    m_bubbleButton = dynamic_cast<engine::MenuItemSprite*>(node);
    return m_bubbleButton;
}

engine::MenuHandler CDishTable::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    return std::string_view(name) == "onBubbleTouched" ? engine::MenuHandler{this, &CDishTable::onBubbleTouched}
                                                       : engine::MenuHandler{};
}

engine::ControlHandler CDishTable::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    // This layout gets no control handlers from the table; its one tap goes through the menu item
    // above.
    return {};
}

// The dated reward fields aren't bound, so scripts see only the usual reward item.
static const auto neighborData = engine::ScriptClass<CANeighborData>("Game", "CANeighborData")
                                     .field("m_bCanEatNieghborDish", &CANeighborData::m_bCanEatNieghborDish)
                                     .field("m_nTotalCanEatCount", &CANeighborData::m_nTotalCanEatCount)
                                     .field("m_nCurrEatCount", &CANeighborData::m_nCurrEatCount)
                                     .field("m_nRewardItemId", &CANeighborData::m_nRewardItemId);

static const auto binding = engine::ScriptClass<CDishTable, AreaBase>("Game", "CDishTable")
                                .function("getInstanceIfExist", &CDishTable::getInstanceIfExist)
                                .function("getNeighborData", &CDishTable::getNeighborData)
                                .method("requestUpdate", &CDishTable::requestUpdate);
