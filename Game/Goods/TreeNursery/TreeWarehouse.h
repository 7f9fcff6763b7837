#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Library/Util/Lasting.h"

#include <vector>

class CLevelupContext;
class CTreeWarehouseBubble;

namespace engine
{
class Array;
}

namespace Zentik
{
class IDataObject;
}

/// The building that takes in fruit trees, which keep producing there. Rooms, trees and its window are a script's.
class TreeWarehouse : public AreaBase, public IFeatureLevelupCallback, public engine::AnimationDelegate
{
public:
    explicit TreeWarehouse(AreaData* record);
    ~TreeWarehouse() override;

    void onEnter() override;
    void onExit() override;
    void setHide(bool hide) override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    using AreaBase::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    void rotateObject() override;
    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool isInBoardBoundingBox(const engine::Point& point);
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;

    /// What the window shows first: a room or a tree; 0 for nothing special.
    static void openUI(int id);

    // What the script tells the building to show

    void checkStatus();
    void onCheckStatus(float = 0);
    void onProducingStateChanged(float seconds);
    void onFinishProducing(float = 0);
    void showBubble();
    void hideBubble();
    /// Null while the bubble doesn't show.
    engine::Node* getBubbleIcon();
    void showButterflies();
    void hideButterflies();
    void playAnim(const char* name);
    engine::Node* getBaseNode() const { return baseNode.get(); }
    engine::Array* getRoomSkins();
    void setEnableKeyboardStateCheck(bool enabled);

    // Trees

    /// Whether the tree may go in. Tells the player why not.
    bool onMapObjectSelected(AreaBase* object);
    /// Takes the tree, and clears the pointer.
    void addTree(AreaBase*& object);
    /// Back to the map.
    void removeTree(AreaBase* object);
    void addTreeCanceled();
    void onBackClicked();
    bool isRoomAvailable();
    static bool containsTree(int id);
    static bool hasCollectableMatrue();
    static bool isHaveTree();

    // Levels: one state for all buildings

    static void parseLevelUp(Zentik::IDataObject* config);
    static void parseLevelUp(const char* json, int length);
    static void parseLevelUpData(Zentik::IDataObject* progress);
    static void destroyLevelupData();
    /// Null while the map has no tree warehouse.
    static CLevelupContext* getLevelupContext();
    static int getCurrentLevel();
    static void setCurrentLevel(int level);
    static bool canLevelUp();
    /// Products collected from the trees.
    static int getProductCollectNum();
    static void showLevelUp();

    bool useGiftForLevelup(int itemId, int count) override;
    void onLevelup() override;
    bool checkCondReached(UpgradeCond* condition) override;
    std::string getIconName() const override { return "Allpanel_Treewarehouse.png"; }
    std::string getName(bool asKey) const override;
    std::string getLevelupTitle() const override;
    bool isFeatureUnlocked() const override { return true; }

protected:
    CLevelupContext* getPaidContext() const override;
    void savePayment(const LevelupPayment& payment) override;

private:
    static void initLevelupData();
    void addButterflyies();
    bool isOnBubble(const engine::Point& point) const;
    bool canTake(AreaBase* object);

    static CLevelupContext* getLevelState() { return m_pLevelUp->get(); }
    static inline constinit Zentik::Lasting<engine::Ref<CLevelupContext>> m_pLevelUp;
    static inline TreeWarehouse* current = nullptr; ///< answers for the levels

    bool isBubbleShown = false;

    engine::Weak<engine::Node> baseNode;
    engine::Ref<engine::AnimationManager> animationManager;
    engine::Weak<CTreeWarehouseBubble> bubble;
    std::vector<engine::Weak<engine::Node>> butterflies;
};
