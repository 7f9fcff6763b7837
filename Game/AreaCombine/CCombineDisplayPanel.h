/*
 * Declares one panel that is its own delegate for animations, layout binding, downloads and
 * alerts, so those systems call back into the same object. Layout loading reaches it through the
 * onAssign and onResolve methods, which match nodes and handlers by name. Taps then arrive at the
 * onMenuItem methods, and answers from alert windows at clickedButtonAtIndex(). A save can involve
 * a further question to the player, whose answer comes in through onUseMapItemsRespond().
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/ResourceDownload/CResourceDownloadManager.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <vector>

namespace engine
{
// Forward declarations are enough because this header uses these types only through pointers and
// references. A source file that looks inside one needs its full header.
class Node;
class Object;
struct Point;
}
class AreaBase;
class QMAlertWindow;

/// Panel to try parts on an enlarged copy of a base.
class CCombineDisplayPanel : public Zentik::CPanel,
                             public engine::AnimationDelegate,
                             public engine::MemberAssigner,
                             public engine::SelectorResolver,
                             public CResourceZipDownloaderDelegate,
                             public QMAlertWindowDelegate
{
public:
    /// Null when the object is no base.
    static CCombineDisplayPanel* create(AreaBase* base, bool fromUpgradeList);

    // Takes the same arguments as create(), but a constructor can't return null, so the check for
    // a real base belongs to create().
    CCombineDisplayPanel(AreaBase* base, bool fromUpgradeList);
    ~CCombineDisplayPanel() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void update(float dt) override;
    void close() override;
    // The default lets code call it directly with no delay, while the float parameter keeps the
    // signature of a timed callback. Defaults on a virtual method come from the static type of the
    // pointer, so an override should repeat the same value.
    void willClose(float = 0) override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    // The name is the key that ties a layout node to the panel; renaming a node in the layout has
    // to be matched in the code.
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    // Both download callbacks get the manager and no item id, so the signature alone doesn't tell
    // which item the download was for.
    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;

    AreaBase* getBase() const;
    void showBaseOnBg();
    void showPosiIndicators();
    /// Empties the slot for 0.
    void showItemOnSlot(int itemId, int slot);
    // Asks about the slot alone; isItemAvailableOnSlot() asks about one item in that slot.
    bool isSlotAvailable(int slot);
    bool isItemAvailableOnSlot(int itemId, int slot);
    void showSlotUnavailableTip(int slot, const engine::Point& at);
    // The unnamed float allows use as a timed callback as well as a plain call without arguments.
    void updateProduct(float = 0);
    void onMenuItemHideNum(engine::Object* sender);
    void onMenuItemTips(engine::Object* sender);

    // What the player can do with an item

    void showOperPanel(int slot, int itemId, int availableCount, const engine::Point& at);
    void operPanelCallback(engine::Object* sender);
    /// The item tapped last.
    void setSelectedNode(engine::Node* node);
    void processBuyingMysteryItem();
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    // Saving

    void onMenuItemSave(engine::Object* sender);
    /// Parts that would have to leave the farm.
    void checkSaveAction(std::vector<int>& itemIds);
    // False is the player's refusal, true the consent to take the parts.
    void onUseMapItemsRespond(bool confirmed);
};
