#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/Objects/Construction/MaterialPanelLayout.h"
#include "Game/Objects/Upgrade/UpgradeTips.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <functional>
#include <vector>

namespace engine
{
class Dictionary;
class Label;
}
class AreaBase;
class AreaData;
class IconNode;
class IFeatureLevelupCallback;
class IncompleteLevelUpUICell;
struct UpgradeCond;

/// The panel in which buildings, machines and features are upgraded, with one cell for each condition of the next
/// level. That for constructions derives from it.
class IncompleteLevelUpUI : public CBaseLayer,
                            public engine::has_slots,
                            public engine::ScrollViewDelegate,
                            public QMAlertWindowDelegate
{
public:
    /// The list of all machines may open again when the panel closes.
    IncompleteLevelUpUI(AreaBase* object, bool reopensMachineList);
    /// Empty: a derived panel fills it.
    IncompleteLevelUpUI();
    ~IncompleteLevelUpUI() override;
    /// Opens the panel over the farm. Null opens none.
    static void show(AreaBase* object);

    /// Null for a real building.
    virtual IFeatureLevelupCallback* getFeatureLevelupCallback() const { return m_callback; }
    virtual void setFeatureLevelupCallback(IFeatureLevelupCallback* callback) { m_callback = callback; }
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void scrollViewDidScroll(engine::ScrollView*) override {}
    void scrollViewDidZoom(engine::ScrollView*) override {}
    /// Some material has arrived. True when the upgrade is complete; it is saved here if told so.
    virtual bool checkForCompleteBuilding(int itemId, int count, bool save);

    bool isLevelupFeature() const;
    /// As the panel opened.
    int getRecordedLevel() const { return m_recordedLevel; }
    bool checkIsCompleted();
    /// PriceType bits of what is missing.
    int checkPriceType();
    /// Everything that is missing can be paid for.
    bool checkCanSkipByRc();
    /// For that.
    int getTotalRemainingPrice();
    /// The same with its currency. Without one it can't be paid.
    PayMethod getFinishPrice();
    /// The finish button.
    virtual void updateMenuItem();
    void spendRCToComplete();
    virtual void buildingCompletedAction();
    /// Friends have finished the warehouse.
    void completeWarehouse();

    virtual void askFriend(int itemId, int count);
    // For scripts. Neither has any effect.
    void createReqAndObtMaterialDict() {}
    void preSkipUsingRC() {}
    void showMachineGuideLayer(int itemId);
    /// The item is a reward of the collect machine that is upgraded.
    bool checkIsNeedShowCollectMachine(int itemId);

    void onEnter() override;
    void onExit() override;
    void close() override;
    bool respondToBackBtn() override;

    /// Draws what a condition asks for. The record may be null.
    static void refreshUpgradeMaterialIcon(const UpgradeCond& condition, IconNode* icon, AreaData* record);
    static UpgradeTips getCondTips(const UpgradeCond& condition, int objectItemId);

protected:
    /// Remembers level and construction state, to see later whether the upgrade is complete.
    void recordAreaCurrentLevelState();
    /// One for each condition.
    void addCells(const std::function<IncompleteLevelUpUICell*(const UpgradeCond&)>& make);
    void initRcBar();
    void initTitle();
    /// Empty for an object that has only its name.
    std::string getTitle() const;
    void writeTitle(const std::string& text, const std::string& subtitle = "");
    void initTipsBtn();
    void addTipLabelForCollectMachine();
    /// What the player can read about it.
    virtual void showGuide();
    void closeNextFrame(float);
    void save(const char* type, const char* method, engine::Dictionary* parameters = nullptr);
    void menuCallBack(engine::Object* sender);
    void rcBarMenuCallback(engine::Object* sender);

    IFeatureLevelupCallback* m_callback = nullptr; ///< lives longer
    int m_recordedLevel = 1;                       ///< as the panel opened
    engine::Weak<AreaBase> m_area;
    bool m_wasUnderConstruction = false; ///< as the panel opened
    MaterialPanelLayout m_layout;
    engine::Weak<engine::Label> m_titleLabel;
    std::vector<engine::Ref<IncompleteLevelUpUICell>> m_cells;
    bool m_reopensMachineList = false;
    PayMethod m_askedPrice; ///< for finishing at once
};
