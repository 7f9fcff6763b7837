#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Objects/ContructableAreaBase.h"
#include "Game/Objects/SpineAreaBase.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <memory>
#include <string>
#include <vector>

class BubbleAboveArea;
class CombineData;
class FrameAnimation;
class Ornament;
class PlayerData;
struct CollectRewardData;

/// Tells a decoration when an animation of its layout has ended.
class OrnamentDelegate : public engine::AnimationDelegate
{
public:
    /// The decoration lives longer.
    explicit OrnamentDelegate(Ornament* ornament) : m_ornament(ornament) {}
    void completedAnimationSequenceNamed(const char* name) override;

private:
    Ornament* m_ornament;
};

/// A decoration. It may be animated, hand out rewards from time to time, grow in stages, and carry machines and other
/// decorations.
class Ornament : public ContructableAreaBase,
                 public SpineAreaBase,
                 public engine::MemberAssigner,
                 public QMAlertWindowDelegate
{
public:
    explicit Ornament(AreaData* record);
    ~Ornament() override;

    // Taps

    virtual void AreaOnClickedInNeighbor();
    virtual void AreaOnClickedAtHome();
    /// The bubble has no touch.
    void AreaOnClicked(engine::Object* touch);

    // Animations. False when there is none of that name.

    bool runResourceAnimation(const char* name);
    bool runAnimation(const char* name);
    /// A script function that hears of every animation that ended.
    void setAnimationCompletedHandler(int handler) { m_completedScript.reset(handler); }
    void chooseAnimationToPlay();
    void playRandomAnimation();
    void playMoveOnAnimation();
    /// The stage comes from the scripts.
    void updateStage(bool play);
    void setStage(int stage, bool play);
    bool isUpgradable() const;

    void createCompletedUI();
    /// Made when it is first asked for.
    virtual BubbleAboveArea* getBubble();
    void removeBubble();

    engine::Node* getSpineRoot() override;
    engine::Node* getGroundRoot() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void onResourceAnimationCompleted(const char* name) override;
    void playMoveUpAnimation() override;
    void playMoveDownAnimation() override;

    void onEnter() override;
    void onExit() override;
    void setHide(bool hide) override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    using AreaBase::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;
    void useMaterial(int itemId, int count) override;
    void assembleIncompleteUI() override;
    void objectAttached(AreaBase* base) override;
    void objectDetached() override;
    engine::Node* getChildSlotNode(int slot) override;
    engine::Node* getChildSlotNode(const char* name) override;
    engine::Node* getChildNode(const char* name) override;
    engine::Array* getNumDisplayNodes() override;
    void startLevelUpUIAction() override;

    // Rewards

    /// Reads what the decoration hands out. False for nothing.
    bool canCollectItem();
    /// Shows the bubble as soon as the reward is ripe.
    void checkAndAddItemIcon();
    void showItemIcon(float = 0);
    int randomItemCount();
    /// More kitchen power, thanks to the family.
    int getFireBuff();
    void collectItems();
    using AreaBase::rewardItemsAction;
    void rewardItemsAction();
    /// Empty for none.
    std::string getRewardItemName();
    /// The reward is ripe at once.
    void quickCollectItems();
    /// A decoration with birds.
    bool isAviariesPark() const;
    /// A piece of land is the player's now.
    virtual void respondMapTileUnlocked(int tileIndex);

    bool isCanCollect() override;
    bool collectItemIconShowed() override;
    void setIsFloating(bool floating) override;
    bool readyToRemoveForLimitedItem() override;

    // As a base for machines and other decorations

    /// These two tell whether they took the tap.
    virtual bool handleCleanOrCollectChildCollectable();
    virtual bool handleChildMachine(engine::Touch* touch);
    void displayUIOfCurrLevel();
    /// Finds a new place for a base that has grown.
    void postUpgradeOfSuperMachineBase();
    void showMachinePlaceHolderNode(bool visible);

    void displayCleanBubble();
    void displayHornBubble();
    void addCollectRewardBubble(const CollectRewardData* reward);
    /// Who has cleaned it.
    void addCleanPlayerImage(PlayerData* player);
    // The same for a decoration in a slot
    void displayCleanBubbleOnSlot(int slot);
    void addCollectRewardBubbleOnSlot(const CollectRewardData* reward, int slot);
    void addCleanPlayerImageOnSlot(PlayerData* player, int slot);
    void removeCollectOrCleanSprite();
    /// The slot whose decoration a tap cleans or collects, -1 for none.
    int getCleanSlotIdx() const { return m_cleanSlotIndex; }
    void setCleanSlotIdx(int slot) { m_cleanSlotIndex = slot; }
    void resetCleanSlotIdx() { m_cleanSlotIndex = -1; }

    void performCustomActions(int action) override;
    void postAttachComponent(int slot) override;
    void postDetachComponent() override;

protected:
    void createSizeChangeableUI();
    void addMachinePlaceHolderBoard();
    void addMachinePlaceHolderIcon();
    void adjustBubbleToNode(engine::Node* node);
    /// Storing it would lose nothing, or the player is asked.
    bool checkBeforeStorage();

    void createSpineUI();
    void createIncompleteUI();
    void createCCBIUI();
    void createImageUI();
    void runCCBIAnimation(float = 0);
    /// The map learns of the tap.
    void selectOnMap();
    void openIncompleteUI();
    void placeBaseSprite(engine::Sprite* sprite, bool isMirrored);
    void showReward();
    /// A tap on a decoration that hands something out.
    void tryCollecting();

    std::vector<engine::Ref<FrameAnimation>> m_frameAnimations;
    engine::Ref<engine::AnimationManager> m_animations; ///< null without a layout
    std::unique_ptr<OrnamentDelegate> m_animationDelegate;
    engine::Ref<BubbleAboveArea> m_bubble;
    engine::Weak<engine::Node> m_stageRoot;
    engine::ScriptHandler m_completedScript;
    int m_collectKind = 19; ///< a CollectRewardKind: nothing
    int m_leastReward = 0;
    int m_mostReward = 0;
    int m_collected = 0; ///< at the last time
    int m_rewardItemId = 0;
    int m_cleanSlotIndex = -1;
    bool m_isCollectable = false;
    bool m_isIconShown = false;

private:
    void showStateBubble(const char* picture);
    bool showOverSlot(int slot);
    void saveLevel(float);
    int countLabProducts(const CombineData& parts) const;
    void askBeforeStorage(const char* text, bool canGoOn);

    /// Shows the item's layout on the main picture. Null when there is none.
    engine::Node* addLayout();
    void startAnimating();
    void addCommonEffects();
    void showDrop(int itemId, int collectId, int spriteValue);
    std::vector<std::string> getRewardTexts();
    void addAviaries();
    void playAviaries();
    void addFrameAnimations();
    void addFrameAnimation(int first, int last, int cycles);
    void addGround();
    /// The slots of a skeleton get their names when the first one is asked for.
    void nameSkeletonSlots();

    engine::Weak<engine::Node> m_sizeChangeableRoot; ///< of a base that grows
    bool m_isDelivering = false;                     ///< the last material was put in, and not paid for in the panel
    std::map<std::string, std::vector<engine::Node*>> m_effectHosts; ///< while the layout loads
};
