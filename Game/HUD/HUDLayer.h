#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/Common/BackKey/CActionToSysBar.h"
#include "Game/Guides/CGuideLayerDelegate.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Alert/QMCheckWindow.h"

#include <array>
#include <memory>
#include <set>
#include <string>
#include <vector>

class CGuideIntroductionLayer;
class CHUDLayoutManager;
class CHUDLBBtnManager;
class CInfoBar;
class CInfoBarGroup;
class GameMapRoadsEditor;
class COnlineGiftPackageLayer;
class CTaskTableLayer;
class CTLMissionTableLayer;
class HUDRoadsEditPanel;
class LayerButton;
enum HUDCounter : int;
enum USER_PROPERTY_TYPE : int;
struct TaskProgressData;

namespace engine
{
class AnimationManager;
class Array;
class Label;
class Menu;
class MenuItem;
class MenuItemSprite;
class Sprite;
}

/// The always-on interface over the farm map: counters, buttons and mode bars. A farm that is visited and the fishing
/// scene have fewer buttons; init() decides that once.
class HUDLayer : public engine::Layer,
                 public engine::has_slots,
                 public QMAlertWindowDelegate,
                 public QMCheckWindowDelegate,
                 public CGuideLayerDelegate,
                 public CActionToSysBar
{
public:
    /// Null when its layout can't be loaded.
    static HUDLayer* create();

    HUDLayer();
    ~HUDLayer() override;

    bool init() override;
    void onEnter() override;
    void onEnterTransitionDidFinish() override;
    void onExit() override;
    void refresh() override;

    /// The buttons answer only while this is on.
    void setMenuEnabled(bool enabled) { menuEnabled = enabled; }
    virtual void setStatusBarVisible(bool visible);
    virtual engine::Node* getTaskBtn();
    virtual CHUDLayoutManager* getLayoutManager() { return layoutManager; }
    /// The row of buttons that begins with the barn's.
    CHUDLayoutManager* getLeftBottomManager() const;

    // The layout is centred in the window: a node moves by so many of its margins.
    virtual void nodePositionAdj(engine::Node* node, float marginsX, float marginsY);
    virtual void adjustUserHudLayer();
    virtual void adjustNeighbourHudLayer();
    virtual void adjustCCMenueList();
    virtual void adjustSettingBar(bool visiting);
    virtual void adjustTaskBar();

    void levelChanged(int level);
    void onAddTC(int) {}

    // What the buttons do

    /// The sender's tag names the button, so a plain node with that tag does for a press.
    virtual void menuCallback(engine::Object* sender);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void guideButtonPressed() override;
    /// A hint that leads to the item in the shop, after so many seconds. Without a caption its button says "OK".
    virtual CGuideIntroductionLayer* delayShowHint(float delay, int itemId, const char* text, const char* buttonText);
    void showHint(engine::Node* sender, void* hint);
    virtual void showLockingHint(const std::string& text, const engine::Point& position);
    static void showExperienceBank();
    void showFarmStatus();
    virtual void switchToSecondFarm(const engine::Point& position);
    /// With a road to lay, or 0.
    void openRoadEditor(int roadItemId);

    // Counters, experience bar and avatar

    void initInfoArray();
    void initCharmBar();
    void initDPBar();
    void initResortPointsBar();
    void showLandscapeBar();
    void initBuddyExpsBar();
    /// The bar of the friendship with the visited neighbour, or null.
    virtual engine::Node* getCloseReteNode();
    void initCurrentAvatar();
    /// From the first senior level on the bar has another star and colour, and a gift box while the experience bank has
    /// something to give.
    virtual void updateExpBar(int level);
    virtual engine::Point getExpBarStarPos() { return expBarStarPos; }
    virtual engine::Point getExpBarGiftBoxPos() { return expBarGiftBoxPos; }

    virtual void initExpsBar();
    virtual void initCoinBar();
    virtual void initRCBar();
    void onTcUnlocked();
    /// Adds the counters of what is unlocked by now.
    virtual void refreshInfoBars();
    /// False when it is too early for that counter.
    bool addInfoBar(USER_PROPERTY_TYPE type);
    virtual void showDisPlayInfoBar(USER_PROPERTY_TYPE type);
    virtual void foldInfoGroup();
    virtual void foldCurrencyGroup();
    /// Folds the other group, so that one list is open at most.
    void onInfoBarGroupUnfolded(CInfoBarGroup* group, bool unfolded);
    virtual CInfoBarGroup* getInfoBarGroup() { return infoBarGroup.get(); }
    virtual void showHUDBar(bool show);
    virtual void isTouchHUDBar(bool touchable);
    /// A reward has reached its counter.
    virtual void infoAnimationOver(engine::Node* node, USER_PROPERTY_TYPE type);
    virtual void charmPosintGuide();
    virtual void removeStatusUI();
    virtual void resetCloseRateVisible();
    void initCleanDecoBar();
    void intBuddyFertiBar();
    void initBuddyCleanDecoBar();
    void initFriendTreeBar();
    void initKitchenActivityBar();

    // What needs the player's attention

    void onTaskChanged(const std::vector<int>& finished, const std::vector<int>& added);
    void onSubTaskCompleted(const std::set<TaskProgressData>& progress);
    void autoShowNextTask(int storyId);
    virtual void updateTaskCount();
    void addDailyQuestNumNode();
    virtual bool getIsTaskChanged() { return isTaskChanged; }
    virtual void setIsTaskChanged(bool changed) { isTaskChanged = changed; }
    void showMessageBtn();
    virtual void updateEnhanceHudStatus();
    /// Support messages that the player hasn't read.
    static void updateUnreadSupportMessagesCount(int count);
    static int getHelpMsgCount() { return s_unreadMsgCount; }
    virtual void updateVisitRewardUnReadPot();

    virtual void showAchievementTipBtn(bool show);
    virtual void showStoveTimerTipBtn(bool show);
    virtual void showChatEntryBtn(bool show);
    engine::MenuItemSprite* createChatMenuBtn();
    /// Remembers where the buttons at the bottom left stand now.
    void updateLBBtnPos();
    virtual void iconAchievementCallBack(engine::Object* sender);
    void alignAchievementAndStoveTimerIcon() {}

    virtual void showCalendarIcon(bool show);
    virtual engine::Point getCalendarIconPosition();
    virtual void iconMenuCallBack(engine::Object* sender);
    virtual void showActiveIcon();
    virtual void closeActiveIcon();
    virtual void initSFRIconLayer();
    virtual engine::Node* initFarmChallengeIcon();

    virtual void updateStoreButton();
    static bool shouldShowMysteryStoreButton();
    static bool isAutoBargainOn();
    virtual void onAddMoney(int amount);
    virtual void showShareDialogIfNeed(float = 0);
    void opChanged(int, bool);
    virtual void checkIfShowSnowAlert() {}
    static bool loadEffectsCcbi() { return true; }

    // Guides hide and show buttons.
    virtual void setStoreBtnVisible(bool visible);
    virtual void setTaskBtnVisible(bool visible);
    virtual void setMenuBtnVisible(bool visible);
    virtual void setShopBtnVisible(bool visible);
    virtual void setToolsBtnVisible(bool visible);
    virtual void setRightBtnsVisible(bool visible);
    virtual void setBatchProductVisible(bool visible);
    virtual void setOnlineGiftVisible(bool visible);

    void setShowFPS(bool show);
    /// A picture of the counters, for screenshots.
    virtual engine::Node* createSimpleHUD();

    // The look for each state of the map

    virtual void onMapStateChanged(int state);
    void setEditMode(bool on);
    virtual bool isEditMode() { return editMode; }
    /// Shows, hides or restores the drawer of batch production. -1 asks the state of the menus.
    void relocateBPLayer(int state);
    void showSkillLayer(bool show);
    void playShowBtnAnimation(engine::MenuItem* item, const engine::Point& place, bool show,
                              const engine::Callback<>& after = {});
    void showTransparentBtn(bool show, const engine::Callback<>& after = {});
    void setTransparentBtn();
    void setTransparentBtnImg(engine::MenuItemSprite* item);
    void showBatchActionBtn(bool show, const engine::Callback<>& after = {});
    void setBatchActionBtn();
    virtual void setMovingButtonEnabled(bool enabled);
    void enterFlatMode();
    void setFlatMode();
    /// Asks for the icon of the item that is being placed.
    void startDownloadCall();
    void setIconImage(const std::string& path);
    /// Nothing happens for an empty name.
    void setIconImageSpriteFrame(const std::string& frame);
    void internetImageReady(const char* path, const char* name, const char* group);
    /// A tap that the map can't follow now.
    void invalidOperate();

    void showMapEditButton(bool show);
    void showRoadCharmInspectBtn(bool show);
    void setRoadsEditorVisible(bool show, bool topBarOnly);
    virtual void returnToRoadsEditMainUI();
    /// Marks one button of the road editor and no other; 0 marks none.
    virtual void highLightRoadsEditButton(int id);
    virtual void highLightRoadsEditButton(int id, bool on);
    virtual void updateRoadsLockStatus();
    virtual void setRoadsEditWarningUIVisible(bool visible);
    virtual HUDRoadsEditPanel* getRoadsEditPanel();
    virtual void addRoadEditorGuideButton();
    virtual void removeRoadEditorGuideButton();
    virtual void roadEditorHelpBtnCallBack(engine::Object* sender);
    /// For a layout that was restored unfinished, byHelp is on.
    virtual void addMapEditorGuideButton(bool byHelp);
    void setupMapEditorGuideArrow();
    virtual void mapEditorHelpBtnCallBack(engine::Object* sender);
    /// What they hide comes back with the next state of the map.
    virtual void hideRoadEditModeIcons();
    virtual void hideMapEditModeIcons();

    // Folding menus

    /// The tools with the column above them. Menu 2 is the column alone.
    static constexpr int toolMenu = 1;
    virtual void foldButtons(int menu, bool fold);
    void resetToolsPosition();
    virtual void finishedFold(engine::Node* item);
    virtual void finishedShow();
    virtual void focusPlowMenu(float = 0);
    virtual void resetMenuFold();
    bool respondToBackBtn() override;
    virtual bool isToolMenuUnfolded() { return !toolMenuFolded; }
    virtual bool isToolMenuFolding() { return toolMenuFolding; }
    /// Slides the seed picker in, and the menus aside; or back.
    virtual void moveMenu(bool rareSeeds, bool waterMap, bool cropHarvester);
    virtual void finishedMove();
    virtual bool getIsMenuMoved() { return isMenuMoved; }
    /// The plot that the seed picker is open for.
    virtual void setSeedObj(engine::Object* plot) { seedObj = plot; }
    virtual engine::Object* getSeedObj() { return seedObj.get(); }
    virtual void hideExtraMenus();
    virtual void showExtraMenus();
    virtual void hideMenus();
    virtual void setMenuVisible(bool visible);
    virtual void setTaskExpand(bool expand);
    /// Red points and locks on the tools.
    virtual void updateToolsBtn(int = 0);
    /// These two tell whether the mark shows now.
    bool setRedPointOnMenu(engine::MenuItemSprite* item, bool on, int tag);
    bool setLockIconOnMenuItem(engine::MenuItemSprite* item, bool on, int tag);
    virtual engine::Point getPlowBtnUnfoldedPos();
    virtual engine::Point getMoveBtnPosition();
    virtual engine::Point getSellBtnPosition();
    void showHelpBtnInEditMode(bool show);
    void afterTransparentBtnShow();
    void onHelpBtnClicked(engine::Object* sender);

    // A button swells under the finger, once it is set up. The void pointers are its PressFeedback.

    struct PressFeedback
    {
        engine::Weak<engine::MenuItemSprite> item; ///< scripts take theirs away without a word
        engine::Weak<engine::Node> icon;           ///< what swells; null for the item itself
        bool selected = false;
    };

    /// The picture is a sprite frame or a file; null for none. The offset is from the button's centre.
    virtual void setup(engine::MenuItemSprite* item, const char* picture, bool fromFile, float dx, float dy);
    virtual void setup(engine::MenuItemSprite* item, engine::Node* icon, float dx, float dy);
    virtual void unsetup(engine::MenuItemSprite* item);
    /// Null when all entries are taken.
    PressFeedback* getMenuItemUserArg(engine::MenuItemSprite* item, engine::Node* icon);
    virtual void onSelected(void* feedback);
    virtual void onUnselected(void* feedback);
    virtual void onRemoved(engine::Node* node, void* feedback);
    virtual void clear();
    void selAnimation(engine::MenuItemSprite* item);
    void unselAnimation(engine::MenuItemSprite* item);
    void selTransparentBtn(void* item);
    void unselTransparentBtn(void* item);
    void selBatchActionBtn(void*) {}
    void unselBatchActionBtn(void*) {}
    void addNormalImage(engine::MenuItemSprite* item);
    void updateMenuSprite(int tag, const std::string& frame);
    virtual bool setupBarnBtn();

    // Rows of icons

    virtual void layoutLeftBottomBtn();
    virtual void isShowHUDLayout(bool show);
    virtual void isTouchHUDLayout(bool touchable);

    bool needShowDailyQuestBtn();
    /// Quests with a reward to collect.
    int getDailyQuestNum();
    virtual void showDailyQuestBtn();
    virtual engine::Node* getDailyQuestBtn() { return nullptr; }
    /// False when the icon doesn't show.
    virtual bool initHUDBuffIcon();
    virtual void removeHUDBuffIcon();
    virtual void initFCIconLayer();
    virtual void initCBIcon();
    virtual void clearIcons();
    virtual void showDriftBottleIcon(bool) {}
    virtual void onSetDriftBottleEnabled(bool) {}
    virtual void updateDriftBottle() {}
    virtual engine::Node* getDriftBottleIcon() { return nullptr; }
    virtual engine::Node* initDriftBottleIconLayer() { return nullptr; }
    virtual engine::Node* initHUDPiggyBankIcon() { return nullptr; }
    virtual void removePiggyBankIcon() {}
    virtual void addLevelPreviewBtn(int) {}
    virtual void removeLevelPreviewBtn(int tag);
    virtual void showLevelPreviewBtn(bool show);
    virtual engine::Node* getLevelPreviewBtn();
    virtual void addUpdatingRewardBtn();
    virtual void removeUpdatingRewardBtn();
    virtual engine::Node* getUpdatingRewardBtn();
    virtual float getHudLayerOffsetY() { return 0; }
    virtual int getRewardButtonNum() { return 0; }
    virtual void onGetNewAvatarOrFrame();
    /// Null while no gift waits.
    virtual COnlineGiftPackageLayer* getOnlineGiftLayer();
    /// The height that the task column has.
    virtual float spaceForTaskList();
    virtual void showLoadingAnimation();
    virtual void connectParseGameStateFinishedSignal();
    /// All HUDs share the node that lets animals sound now and then. It works in the HUD that took it last.
    void takeAnimalSounds();
    virtual void gameStateParseFinished();
    virtual void resetMessageCount();
    virtual void updateMessageCount(float = 0);
    virtual void updateHelpMsgStatus(float = 0);
    virtual void progressBarAction();
    virtual CTaskTableLayer* getTaskTableLayer() { return taskTableLayer.get(); }
    virtual CTLMissionTableLayer* getTLMissionTableLayer();

    // Where rewards fly to: points of the world

    virtual engine::Point getExpPosition();
    virtual engine::Point getCharmPosition();
    virtual engine::Point getCoinPosition();
    virtual engine::Point getOPPosition();
    virtual engine::Point getRCImagePosition();
    virtual engine::Point getOPImagePosition();
    virtual engine::Point getGiftBoxPosition();
    virtual engine::Point getBarnPosition(bool raised);
    virtual engine::Point getBackHomeBtnPosition();
    virtual engine::Point getRareSeedsBarnPosition();
    virtual engine::Point getSpecialBarnPosition();
    /// Null when the gift box shows no sprite.
    virtual engine::Sprite* getGiftBoxIcon();
    virtual engine::Sprite* getRareSeedsBarnSprite();
    virtual engine::Sprite* getSpecialBarnSprite() { return nullptr; }
    virtual void barnHighlight();
    void increaseBarnSoundPlayTime() { ++barnSoundCount; }
    virtual void giftBoxHighLight();
    virtual void backHomeBtnHighLight();
    virtual void runEffectAnimation(engine::Node*, HUDCounter) {}
    virtual void playEffectSound(engine::Node* node, HUDCounter counter);
    virtual engine::MenuItem* getBtnOnHud(int tag);
    virtual engine::Point getBtnPosition(int tag);
    virtual engine::Node* getChatBtn();
    virtual engine::Point getChatBtnPos() { return chatBtnPos; }

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void update(float dt) override;
    void setVisible(bool visible) override;

    // Visits and fishing

    virtual void setNeigborAvailableFertilizer();
    /// 0: not any more, 1: free of charge, 2: for a price.
    virtual int canHelpNeighbor();
    /// Books one help for the visited farm. False when none is left.
    virtual bool removeFertilizer();
    virtual void onNeighborFertilizerPressed(engine::Object*) {}
    virtual void neighborListButtonPressed(engine::Object* sender);
    virtual void backHomeButtonPressed(engine::Object* sender);
    virtual void backHomeFromNeighborOrFishing();
    void switchNeighorFarm(engine::Object* sender);
    void addUnfoldInfoBtnForFishingOrForNeighbor();
    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;

    // Many objects at once, and tall objects that are seen through

    void batchActionBtnClicked();
    void setBatchBtnSelected(bool on);
    void batchActionCheckClicked(engine::MenuItemSprite* check);
    virtual void setSellButtonEnabled(bool enabled);
    bool isOnBatchPanel(engine::Touch* touch) const;
    virtual void abandonBatchAction();
    void transparentBtnClicked(engine::MenuItemSprite* button, bool fromHalf);
    void transparentBtnCallBack();
    virtual void settransparent(bool showTip);
    virtual bool getTranValue() { return tranValue; }

    // Promotions, collect stories and the shop's marks. The types are PromotionType, -1 for none.

    virtual void setPromotionBtn(int type);
    virtual void updatePromotionBtn(int oldType, int newType);
    void setSpecialPromotionBtn();
    void createSpecialPromotionBtn();
    void cleanSpecialPromotionBtn();
    /// Null while there is none.
    engine::Node* getSpecialPromotionBtn();
    void setInvaildPromtionBtn();
    virtual engine::Label* getSpecialPromotionTimeLabel() { return nullptr; }
    virtual void setSpecialPromotionIcon();
    virtual void setNovicePromotionRateLabel();
    virtual void updateNoviceDiscountLabel(const std::string& text);
    virtual void updatePackageDiscountLabel(const std::string& text);
    virtual void closeNovicePromotionLayer();
    virtual void closeRCPromotionLayer(bool expired);
    virtual void updateRCPromotionLabel();
    virtual void runAnimation();
    virtual void startShakeAnimation(engine::Sprite* sprite);
    /// False when there is no story to collect for.
    virtual bool setCollectStoryMenu();
    virtual void removeCollectStoryMenu();
    virtual engine::Node* getCollectStoryIcon() { return collectStoryIcon.get(); }
    engine::Node* getCollectStoryBtn();
    virtual engine::Point getCollectStoryIconPos();
    virtual void highlightCollectStoryIcon();
    virtual void checkShopGuide();
    virtual void onFreshInMysteryShop(const std::string& kind, bool fresh);
    void initShopRedPoint();
    virtual void addUnlockItemsTip(int count);
    virtual void removeUnlockItemsTip();
    virtual void onVipLevelUp(int newLevel, int oldLevel);

    // The reward balloon

    /// The balloon drops a gift box.
    virtual void RCBalloonTouched(engine::Node* balloon);
    /// Lets a gift box fall from a place on the farm.
    void dropGiftBox(const engine::Point& place);
    /// The boxes that the farm's HUD before this one has dropped.
    void takeGiftBoxes();
    virtual void giftBoxAction(engine::Node* giftBox);
    virtual void onGiftBoxPressed(engine::Object* sender);
    virtual void starActionForBalloon(engine::Node* giftBox);
    virtual void starFadeOut(engine::Node* star);
    virtual void starRemoved(engine::Node* star);

protected:
    using Item = engine::Weak<engine::MenuItemSprite>;

    /// Where icons stand: x in widths of the anchor, y in points.
    static constexpr engine::Point firstIconPlace = {0.8f, -35};
    static constexpr engine::Point contestIconPlace = {1.6f, -39};
    static constexpr engine::Point calendarIconPlace = {2.4f, -35};
    static constexpr engine::Point buffIconPlace = {4, -36};

    /// One of the places above; the bank button must be there.
    engine::Point findIconPlace(const engine::Point& place) const;
    /// False without the layout or the bank button.
    bool addSideIcon(engine::Node* icon, const engine::Point& place, int tag);
    void showTipBtn(engine::Weak<LayerButton>& button, engine::Point& home, bool show, const char* layout,
                    const char* entryAnimation, const char* repeatAnimation, const engine::Point& place, int order);

    bool loadHudCCB();
    void bindButtons(engine::Node* menu);
    void initFoldBack2();
    void getGalleryEnableAndUnlockLevel();
    /// A button of the main menu with one picture for all its looks.
    engine::MenuItemSprite* createHUDMenuItem(const std::string& frame, const engine::Point& place, int tag);
    // menuCallback(): true when the button was one of theirs
    bool pressTool(int tag, engine::Node* button);
    bool pressPanelButton(int tag, engine::Node* button);
    bool pressModeButton(int tag, engine::Node* button);
    bool pressRoadEditorButton(int tag);
    void pressCounter(int tag);
    void pressInfoUnfold();
    void pressAutomation(engine::Node* button);
    void pressAutoBargain();
    void pressShop(int guideItem);
    void pressTransparent(engine::Node* button);
    bool isLocked(const engine::Node* tool);
    void enterStorage();
    void stopPromotionShaking(engine::Node* button);
    void placeCollectStoryIcon();
    engine::Point getPlaceBelowOffer() const;
    /// Of an offer, on its button.
    void writeTimeLeft(const Item& button, engine::Weak<engine::Label>& label, const std::string& text);
    void showShopNews(bool hasNews);
    void openMapEditor(const engine::Node* button);
    void toggleFlatMode(engine::MenuItemSprite* button);
    void openRoadItems(int tag);
    void showRoadGuideOnce();
    void showRoadItemPanel(int tag);
    void toggleRoadStoring(GameMapRoadsEditor& editor);
    void openCollectStory();
    void scheduleHint(const engine::Ref<CGuideIntroductionLayer>& hint, float delay);
    void updateButtonsForLevel(int level);

    // onMapStateChanged()
    void leaveMode(int state);
    void enterMode(int state);
    void hideAllButMoveSelection();
    void showEditLook(int state, const char* icon);
    void showPlainLook();
    void showStateIcon(engine::Sprite* icon, float iconSize);
    engine::Node* findRoadsEditButton(int id);
    void hideNode(engine::Node* node);
    void hideMenuItems(bool keepsStateButton);

    void slideTool(engine::MenuItemSprite* tool, const engine::Point& way, bool fold);
    int slideExtraTools(float step, bool fold);
    void showPlowIcon();
    void fillGroupForVisit();
    void makeRoomForFriendship(float width, float way);
    CInfoBar* addBelowExperience(USER_PROPERTY_TYPE type, int tag);
    CInfoBar* addVisitBar(USER_PROPERTY_TYPE type, int tag, const engine::Point& shift, const engine::Point& sizes);
    void registerFeedback(engine::MenuItemSprite* item, engine::Node* icon, bool isFirstTime);
    /// init() for visits and fishing.
    bool initForVisit();
    /// The picture is that of the small button in the middle of the round one.
    engine::MenuItemSprite* addVisitButton(engine::Menu* menu, const char* picture, engine::MenuHandler handler,
                                           float x);
    void addNeighborMenu();
    void addFarmSwitch(engine::Menu* menu);
    void addBackHomeMenu();
    void addFertilizerMenu();
    void updateFertilizerMenu(int given);
    bool initForOwnFarm();
    void setupRoadBars();
    bool setupButtons();
    void setupStateButton();
    void setupTools();
    void setupTaskColumn();
    void setupSideIcons();

    // onEnter()
    void enterSideIcons();
    void connectEvents();
    void showNextReward();
    void enterTaskColumn();

    static inline int s_unreadMsgCount = 0;
    static inline int s_hudCount = 0; ///< one more than usual while farms change, and at sea

    // Home positions, in the parent's space, end with Pos. A part that the layout lacks is null.

    engine::Weak<engine::Node> avatarIcon;
    engine::Weak<engine::Node> avatarFrame;
    Item taskBtn;
    engine::Point taskBtnPos;
    Item menuBtn;
    engine::Point menuBtnPos;
    Item shopBtn;
    engine::Point shopBtnPos;
    engine::Weak<LayerButton> calendarIcon;
    engine::Weak<LayerButton> achievementTipBtn;
    engine::Point achievementTipBtnPos;
    engine::Weak<LayerButton> stoveTimerTipBtn;
    engine::Point stoveTimerTipBtnPos;
    Item chatBtn;
    engine::Point chatBtnPos;

    // The tools, and the plates behind their row and column
    Item toolsBtn;
    engine::Point toolsBtnPos;
    engine::Weak<engine::Node> foldBack1;
    engine::Point foldBack1Pos;
    engine::Weak<engine::Sprite> foldBack2;
    engine::Point foldBack2Pos;
    engine::Ref<engine::Array> toolItems;
    engine::Ref<engine::Array> extraToolItems;
    Item plowBtn;
    Item moveBtn;
    Item automationBtn;
    Item sellBtn;
    Item storageBtn;
    engine::Point storageBtnPos; ///< of every tool while they are folded
    Item galleryBtn;
    Item mapSearchBtn;
    Item autoBargainBtn;
    Item machineUpgradeBtn;
    bool galleryEnabled = false;
    int galleryUnlockLevel = 0;
    engine::Weak<engine::Sprite> sellLockIcon;
    engine::Weak<engine::Sprite> storageLockIcon;
    engine::Weak<engine::Sprite> automationLockIcon;
    engine::Weak<engine::Sprite> moveLockIcon;

    Item barnBtn;
    engine::Point barnBtnPos;
    engine::Ref<engine::AnimationManager> barnAnimation;
    int barnSoundCount = 0; ///< sounds of a batched harvest that still have to play

    Item stateBtn; ///< shows what the player does on the map, and ends it
    engine::Point stateBtnPos;
    engine::Weak<engine::Label> stateBtnLabel;
    Item expBankBtn;
    engine::Weak<engine::Node> extraPanel;

    engine::Weak<engine::Node> statusPanel;
    Item infoUnfoldBtn;
    engine::Ref<CInfoBarGroup> infoBarGroup;
    engine::Ref<CInfoBarGroup> currencyGroup;
    engine::Point expBarStarPos;
    engine::Point expBarGiftBoxPos;

    engine::Ref<CTaskTableLayer> taskTableLayer;
    engine::Weak<engine::Node> taskCountBadge;
    engine::Weak<engine::Label> taskCountLabel;
    engine::Weak<engine::Node> taskListAnchor;
    bool isTaskChanged = false;
    int levelAtSea = 0; ///< reached there; 0 once the farm's buttons know it
    Item messageBtn;
    engine::Weak<engine::Label> messageCountLabel;
    engine::Weak<engine::Sprite> messageCountBadge;
    Item neighborBtn;
    Item settingBtn;
    Item giftBoxBtn;

    Item specialBtn2; ///< novice promotion
    Item specialBtn3; ///< package discount
    engine::Weak<engine::Label> novicePromotionRateLabel;
    engine::Weak<engine::Label> noviceDiscountLabel;
    engine::Weak<engine::Label> packageDiscountLabel;
    engine::Weak<engine::Node> rcDiscountBadge;
    engine::Weak<engine::Node> coinDiscountBadge;
    bool promotionBtnShaking = false;
    bool firstMysteryUnlockPending = false;
    engine::Weak<engine::Node> collectStoryIcon;

    Item switchFarmBtn;
    Item secondFarmBtn;

    // In the world; worked out once. (-1, -1): not yet
    engine::Point expAnchor;
    engine::Point charmAnchor;
    engine::Point coinAnchor;
    engine::Point barnAnchor;
    engine::Point opAnchor;
    engine::Point giftBoxAnchor;
    engine::Point rcImageAnchor;
    engine::Point backHomeBtnAnchor;
    engine::Point opImageAnchor;

    bool editMode = false;     ///< the map is in another state than the normal one
    bool roadsEditing = false; ///< on the home farm
    Item transparentBtn;
    engine::Point transparentBtnPos;
    bool transparentBtnAnimating = false;
    bool tranValue = false; ///< tall objects are seen through
    Item batchActionBtn;
    engine::Point batchActionBtnPos;
    bool batchActionSelected = false;
    bool batchAllChecked = false;
    Item mapEditorBtn;
    Item flatModeBtn;
    engine::Weak<LayerButton> editHelpBtn;
    std::vector<engine::Ref<engine::Node>> hiddenNodes; ///< by an editor

    engine::Ref<engine::Object> seedObj;
    bool toolMenuFolded = false;
    bool toolMenuFolding = false;
    bool isMenuMoving = false;
    bool isMenuMoved = false;
    bool menuEnabled = true;

    std::array<PressFeedback, 64> setupItems;
    int setupItemCount = 0;
    float pressScaleTime = 0; ///< these three in seconds
    float pressHoldTime = 0;
    float pressReleaseTime = 0;

    engine::Ref<CGuideIntroductionLayer> m_hint; ///< waits for its time
    int hintItemId = 0;                          ///< what the hint that is shown leads to
    int addedMoney = 0;
    int neighborFertilizerLeft = 0;
    float layoutOffsetX = 0; ///< the margin around the centred layout
    float layoutOffsetY = 0;
    engine::Ref<CHUDLayoutManager> layoutManager;
    engine::Ref<CHUDLBBtnManager> lbBtnManager;
    engine::Weak<engine::Label> fpsLabel;
};
