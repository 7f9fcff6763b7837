#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <map>
#include <vector>

namespace engine
{
class Sprite;
}
class AreaBase;
class CAutoRemovePanel;
class CCombineSlotBar;
class CombineConfig;
class QMAlertWindow;
class StoreData;

/// Panel to try parts on an enlarged copy of a base. The base itself changes only when the player saves.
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

    CCombineDisplayPanel(AreaBase* base, bool fromUpgradeList);
    ~CCombineDisplayPanel() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void update(float dt) override;
    void close() override;
    void willClose(float = 0) override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;

    /// Null when it is gone.
    AreaBase* getBase() const;
    /// Empties the slot for 0.
    void showItemOnSlot(int itemId, int slot);
    bool isSlotAvailable(int slot) const;
    void showSlotUnavailableTip(int slot, const engine::Point& at);

    // What the player can do with an item

    void showOperPanel(int slot, int itemId, int availableCount, const engine::Point& at);
    /// The item tapped last.
    void setSelectedNode(engine::Node* node) { m_selectedNode = node; }
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    // Saving

    /// The player has answered whether parts may be taken off the farm.
    void onUseMapItemsRespond(bool confirmed);

private:
    void onMenuItemHideNum(engine::Object* sender);
    void onMenuItemTips(engine::Object* sender);
    void showBaseOnBg();
    float getScaleOfCopy(const engine::Size& area);
    void initBars();
    void initButtons();
    void showCurrentParts();
    void showPosiIndicators();
    void followIndicators();
    void updateSaveButton();
    void updateCharm();
    bool isItemAvailableOnSlot(int itemId, int slot) const;
    const CombineConfig* getConfig() const;

    AreaBase* getPartOfCopy(int slot) const;
    void putOnCopy(int itemId, int slot);
    void refreshCombination();
    int getCharmOf(int itemId, int slot) const;
    void previewTheme();
    void updateProduct(float = 0);

    // What the player can do with an item

    void addOperation(engine::Node* root, const StoreData& item, int availableCount);
    void operPanelCallback(engine::Object* sender);
    void startBuying(engine::Node* button);
    void processBuyingMysteryItem();
    void buy();
    void closeOperPanel();

    // Saving

    void onMenuItemSave(engine::Object* sender);
    /// Parts that would have to leave the farm.
    std::vector<int> checkSaveAction() const;
    bool saveParts();
    bool storeOldPart(int slot);
    bool takeNewPart(int itemId);

    engine::Weak<AreaBase> m_base;
    int m_baseItemId;
    bool m_isFromUpgradeList;
    int m_charm = 0; ///< with the parts shown
    int m_zone = 0;  ///< how far it reaches
    LayoutMembers m_nodes{"templateNode", "titleNode", "scrollNode", "hideNumNode", "areaNode", "btnNum",
                          "btnSave",      "btnTips",   "tipsPanel",  "lackTipNode", "lspNode",  "lspSizeNode"};
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Ref<AreaBase> m_copy;
    std::map<int, engine::Weak<CCombineSlotBar>> m_bars; ///< by slot
    std::map<int, int> m_attached;                       ///< items by slot, when the panel opened
    std::map<int, int> m_chosen;                         ///< and now
    std::vector<int> m_group;                            ///< slots of the copy that show one animation
    struct Indicator
    {
        engine::Weak<engine::Node> place;
        engine::Weak<engine::Sprite> number;
    };
    std::vector<Indicator> m_indicators;
    engine::Ref<CResourceDownloadManager> m_themeDownload;

    engine::Weak<CAutoRemovePanel> m_operPanel;
    int m_operSlot = 0;
    int m_operItemId = 0;
    engine::Weak<engine::Node> m_selectedNode;
    PayMethod m_price;
    int m_boughtItemId = 0;
    bool m_isPurchaseConfirmed = false;
    bool m_mayUseMapItems = false;
};
