/*
 * Keeps the HUDLayer interface on the third farm, so that code holding a HUDLayer pointer can call
 * it without knowing which HUD is on screen. The operations fall into those handed to the scripts
 * and those answered here with an empty body or a fixed result. The empty overrides are needed:
 * leaving one out would run HUDLayer's own version, with nothing that HUDLayer::init prepares. The
 * fixed results hold no state, so a setter in that group never changes what the getter beside it
 * returns.
 */
#pragma once

#include "Game/HUD/HUDLayer.h"

/// The third farm's interface, whose operations its scripts answer. It builds nothing itself. Where the scripts
/// decline, the ordinary HUD answers.
class Scene3HUD : public HUDLayer
{
public:
    static Scene3HUD* create();

    // HUDLayer::init is deliberately not reached, so nothing it sets up can be relied on in this
    // class. A new override that falls back on the base has to cope with that. True reports
    // success to the caller.
    bool init() override { return true; }
    void onEnter() override;
    void onExit() override;
    void onSubTaskProgressed(int a, int b, int c, int d);
    void initTCBar();

    /// Where the scripts have the group of counters.
    virtual engine::Point getInfoBarGroupPos();

    // The scripts answer these.

    void initExpsBar() override;
    // Like the other overrides in this group it has only a declaration here, while the group
    // further down is complete in the header. Moving an operation from one group to the other
    // means adding or removing its definition as well.
    void initCoinBar() override;
    void initRCBar() override;
    void showLoadingAnimation() override;
    void gameStateParseFinished() override;
    void connectParseGameStateFinishedSignal() override;
    void giftBoxHighLight() override;
    void backHomeBtnHighLight() override;
    void showDailyQuestBtn() override;
    void showActiveIcon() override;
    void closeActiveIcon() override;
    void resetMessageCount() override;
    // A default argument is chosen by the static type of the pointer. Called through a HUDLayer
    // pointer, the default declared there counts, and this 0 applies only to calls through
    // Scene3HUD.
    void updateMessageCount(float = 0) override;
    void startShakeAnimation(engine::Sprite* sprite) override;
    void runEffectAnimation(engine::Node* node, HUDCounter counter) override;
    void playEffectSound(engine::Node* node, HUDCounter counter) override;
    void infoAnimationOver(engine::Node* node, USER_PROPERTY_TYPE type) override;
    void showLockingHint(const std::string& text, const engine::Point& position) override;
    void switchToSecondFarm(const engine::Point& position) override;
    void updateExpBar(int level) override;
    engine::MenuItem* getBtnOnHud(int tag) override;
    engine::Sprite* getGiftBoxIcon() override;
    engine::Node* getChatBtn() override;
    engine::Point getBtnPosition(int tag) override;
    engine::Point getExpPosition() override;
    engine::Point getCoinPosition() override;
    engine::Point getGiftBoxPosition() override;
    engine::Point getRCImagePosition() override;
    engine::Point getBackHomeBtnPosition() override;
    engine::Point getChatBtnPos() override;
    engine::Point getExpBarStarPos() override;
    engine::Point getExpBarGiftBoxPos() override;

    // The third farm has none of this.

    void setStatusBarVisible(bool) override {}
    // Null is the regular answer for a node or layer that this HUD lacks, here and in the getters
    // below. Callers must test the result before they position, highlight or attach anything to
    // it.
    engine::Node* getTaskBtn() override { return nullptr; }
    CHUDLayoutManager* getLayoutManager() override { return nullptr; }
    void nodePositionAdj(engine::Node*, float, float) override {}
    void adjustUserHudLayer() override {}
    void adjustNeighbourHudLayer() override {}
    void adjustCCMenueList() override {}
    void adjustSettingBar(bool) override {}
    void adjustTaskBar() override {}
    void menuCallback(engine::Object*) override {}
    void clickedButtonAtIndex(int, QMAlertWindow*) override {}
    void guideButtonPressed() override {}
    // No hint is scheduled, whatever the delay, and there is no layer to return. Code that leads
    // the player somewhere by a hint, as BeautyShopController::gotoBeautyshop does, shows nothing
    // when it meets this HUD.
    CGuideIntroductionLayer* delayShowHint(float, int, const char*, const char*) override { return nullptr; }
    engine::Node* getCloseReteNode() override { return nullptr; }
    void refreshInfoBars() override {}
    void showDisPlayInfoBar(USER_PROPERTY_TYPE) override {}
    void foldInfoGroup() override {}
    void foldCurrencyGroup() override {}
    CInfoBarGroup* getInfoBarGroup() override { return nullptr; }
    void charmPosintGuide() override {}
    void removeStatusUI() override {}
    void resetCloseRateVisible() override {}
    void updateTaskCount() override {}
    void updateEnhanceHudStatus() override {}
    void updateVisitRewardUnReadPot() override {}
    void showAchievementTipBtn(bool) override {}
    void showStoveTimerTipBtn(bool) override {}
    void showChatEntryBtn(bool) override {}
    void iconAchievementCallBack(engine::Object*) override {}
    void showCalendarIcon(bool) override {}
    // A default Point is returned because there is no icon to locate. The caller can't tell it
    // from a real position, so it should not aim an animation or a guide arrow by it without
    // knowing that the icon exists.
    engine::Point getCalendarIconPosition() override { return {}; }
    void iconMenuCallBack(engine::Object*) override {}
    void initSFRIconLayer() override {}
    void updateStoreButton() override {}
    void onAddMoney(int) override {}
    void showShareDialogIfNeed(float) override {}
    void setStoreBtnVisible(bool) override {}
    void setTaskBtnVisible(bool) override {}
    void setMenuBtnVisible(bool) override {}
    void setShopBtnVisible(bool) override {}
    void setToolsBtnVisible(bool) override {}
    void setRightBtnsVisible(bool) override {}
    void setBatchProductVisible(bool) override {}
    void setOnlineGiftVisible(bool) override {}
    engine::Node* createSimpleHUD() override { return nullptr; }
    void onMapStateChanged(int) override {}
    // Always false, and onMapStateChanged above ignores the state it is given. Whether the map is
    // being edited therefore has to be learned from the map and not from this HUD.
    bool isEditMode() override { return false; }
    void setMovingButtonEnabled(bool) override {}
    void returnToRoadsEditMainUI() override {}
    void highLightRoadsEditButton(int) override {}
    // Both overloads are overridden, because declaring just one here would hide the other from
    // calls made through Scene3HUD.
    void highLightRoadsEditButton(int, bool) override {}
    void updateRoadsLockStatus() override {}
    void setRoadsEditWarningUIVisible(bool) override {}
    HUDRoadsEditPanel* getRoadsEditPanel() override { return nullptr; }
    void addRoadEditorGuideButton() override {}
    void removeRoadEditorGuideButton() override {}
    void roadEditorHelpBtnCallBack(engine::Object*) override {}
    void addMapEditorGuideButton(bool) override {}
    void mapEditorHelpBtnCallBack(engine::Object*) override {}
    void hideRoadEditModeIcons() override {}
    void hideMapEditModeIcons() override {}
    void foldButtons(int, bool) override {}
    void finishedFold(engine::Node*) override {}
    void finishedShow() override {}
    void focusPlowMenu(float) override {}
    void resetMenuFold() override {}
    // True regardless of what is open. A caller that takes true to mean that the press was dealt
    // with will do nothing further with it.
    bool respondToBackBtn() override { return true; }
    // This and isToolMenuFolding are both true at all times, whatever foldButtons or resetMenuFold
    // was asked to do. The pair can't be used to follow a folding animation, and finishedFold and
    // finishedShow do nothing here either.
    bool isToolMenuUnfolded() override { return true; }
    bool isToolMenuFolding() override { return true; }
    void moveMenu(bool, bool, bool) override {}
    void finishedMove() override {}
    // Fixed at true although moveMenu moves nothing, so the result says nothing about a menu's
    // place.
    bool getIsMenuMoved() override { return true; }
    void setSeedObj(engine::Object*) override {}
    // The object passed to setSeedObj is not kept, so null comes back even straight after setting
    // one.
    engine::Object* getSeedObj() override { return nullptr; }
    void hideExtraMenus() override {}
    void showExtraMenus() override {}
    void hideMenus() override {}
    void setMenuVisible(bool) override {}
    void setTaskExpand(bool) override {}
    void updateToolsBtn(int) override {}
    engine::Point getPlowBtnUnfoldedPos() override { return {}; }
    engine::Point getMoveBtnPosition() override { return {}; }
    engine::Point getSellBtnPosition() override { return {}; }
    // The item passed in is left exactly as it was, with no picture, position or scale applied.
    // The same holds for the overload below, and so unsetup has nothing to undo.
    void setup(engine::MenuItemSprite*, const char*, bool, float, float) override {}
    void setup(engine::MenuItemSprite*, engine::Node*, float, float) override {}
    void unsetup(engine::MenuItemSprite*) override {}
    void onRemoved(engine::Node*, void*) override {}
    void clear() override {}
    // True does not mean that a button was made: barnHighlight does nothing and the barn positions
    // below are default ones.
    bool setupBarnBtn() override { return true; }
    void layoutLeftBottomBtn() override {}
    // False, unlike setupBarnBtn, so a caller that checks the result learns that there is no icon.
    bool initHUDBuffIcon() override { return false; }
    void removeHUDBuffIcon() override {}
    void initFCIconLayer() override {}
    void initCBIcon() override {}
    void clearIcons() override {}
    void removeLevelPreviewBtn(int) override {}
    void showLevelPreviewBtn(bool) override {}
    engine::Node* getLevelPreviewBtn() override { return nullptr; }
    void addUpdatingRewardBtn() override {}
    void removeUpdatingRewardBtn() override {}
    engine::Node* getUpdatingRewardBtn() override { return nullptr; }
    void onGetNewAvatarOrFrame() override {}
    COnlineGiftPackageLayer* getOnlineGiftLayer() override { return nullptr; }
    // No room is reserved, which agrees with getTaskTableLayer returning null.
    float spaceForTaskList() override { return 0; }
    void updateHelpMsgStatus(float) override {}
    void progressBarAction() override {}
    CTaskTableLayer* getTaskTableLayer() override { return nullptr; }
    CTLMissionTableLayer* getTLMissionTableLayer() override { return nullptr; }
    engine::Point getCharmPosition() override { return {}; }
    engine::Point getOPPosition() override { return {}; }
    engine::Point getOPImagePosition() override { return {}; }
    engine::Point getBarnPosition(bool) override { return {}; }
    engine::Point getRareSeedsBarnPosition() override { return {}; }
    engine::Point getSpecialBarnPosition() override { return {}; }
    engine::Sprite* getRareSeedsBarnSprite() override { return nullptr; }
    void barnHighlight() override {}
    // False declines the touch. Under the usual targeted dispatch the touch is then offered to the
    // next receiver, and ccTouchEnded is not called for it.
    bool ccTouchBegan(engine::Touch*, engine::Event*) override { return false; }
    void ccTouchEnded(engine::Touch*, engine::Event*) override {}
    // The base version is not called, so neither true nor false reaches the node through this
    // operation. Code that hides the HUD for a while can't rely on it here.
    void setVisible(bool) override {}
    void setNeigborAvailableFertilizer() override {}
    // Reports 0 at all times, and setNeigborAvailableFertilizer does not alter it.
    int canHelpNeighbor() override { return 0; }
    // True although nothing is counted down, so the result is no proof that any fertilizer was
    // there.
    bool removeFertilizer() override { return true; }
    void neighborListButtonPressed(engine::Object*) override {}
    void backHomeButtonPressed(engine::Object*) override {}
    void backHomeFromNeighborOrFishing() override {}
    void clickedButtonAtIndex(int, QMCheckWindow*, bool) override {}
    void setSellButtonEnabled(bool) override {}
    void abandonBatchAction() override {}
    void settransparent(bool) override {}
    // Fixed at true, even after settransparent(false).
    bool getTranValue() override { return true; }
    void setPromotionBtn(int) override {}
    void updatePromotionBtn(int, int) override {}
    void setSpecialPromotionIcon() override {}
    void setNovicePromotionRateLabel() override {}
    void updateNoviceDiscountLabel(const std::string&) override {}
    void updatePackageDiscountLabel(const std::string&) override {}
    void closeNovicePromotionLayer() override {}
    void closeRCPromotionLayer(bool) override {}
    void updateRCPromotionLabel() override {}
    void runAnimation() override {}
    // True here goes together with a null getCollectStoryIcon, so callers still have to test the
    // icon itself.
    bool setCollectStoryMenu() override { return true; }
    void removeCollectStoryMenu() override {}
    engine::Node* getCollectStoryIcon() override { return nullptr; }
    engine::Point getCollectStoryIconPos() override { return {}; }
    void highlightCollectStoryIcon() override {}
    void checkShopGuide() override {}
    void onFreshInMysteryShop(const std::string&, bool) override {}
    void addUnlockItemsTip(int) override {}
    void removeUnlockItemsTip() override {}
    void onVipLevelUp(int, int) override {}
    void RCBalloonTouched(engine::Node*) override {}
    void giftBoxAction(engine::Node*) override {}
    void onGiftBoxPressed(engine::Object*) override {}
    void starActionForBalloon(engine::Node*) override {}
    void starFadeOut(engine::Node*) override {}
    void starRemoved(engine::Node*) override {}
};
