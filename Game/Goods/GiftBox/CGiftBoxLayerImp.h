#pragma once

#include "Engine/Scroll/ScrollView.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/Barn/StorePanelLayerDelegate.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/CGiftTableViewDataSource.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Scroll/DefaultTableViewDelegate.h"

#include <array>
#include <cstdint>
#include <string>

namespace Zentik
{
class IDataObject;
}
namespace engine
{
class Label;
class Node;
struct Point;
}

class AreaBase;
class CGiftBoxCell;
class CGiftBoxFreeGiftLayer;
class CustomColumnTableView;
class QMAlertWindow;
class StoreData;
class StorePanelLayer;

/// What the gift box's files show, count and use up.
inline CGiftService& gifts()
{
    return *CGiftService::instance();
}

/// What a button of a gift does.
enum GiftUseTradeMode : int
{
    GiftModeUse = 0,
    GiftModeTrade = 1
};

/// The gift box's table, and what its Use and Trade buttons do.
class CGiftBoxLayerImp : public StorePanelLayerDelegate, public engine::ScrollViewDelegate, public QMAlertWindowDelegate
{
public:
    explicit CGiftBoxLayerImp(CGiftBoxFreeGiftLayer* owner);
    ~CGiftBoxLayerImp() override;
    CGiftBoxLayerImp(const CGiftBoxLayerImp&) = delete;
    CGiftBoxLayerImp& operator=(const CGiftBoxLayerImp&) = delete;

    void onOkButton(int itemId, int count) override;
    void scrollViewDidScroll(engine::ScrollView* view) override;
    void scrollViewDidZoom(engine::ScrollView* view) override;
    void scrollViewTouchEnd(const engine::Point& point) override;
    void scrollViewDidEndMoving(engine::ScrollView* view) override;
    void scrollViewTouchBegan(const engine::Point& point) override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    bool init();
    /// Goes back to where the tab was scrolled to, or stays where it is.
    void reloadGiftTable(bool restore);
    CustomColumnTableView* getGiftListView() const { return m_table.get(); }
    /// The gift that the window points at, empty for none.
    void setSelectItem(const std::string& id) { m_selected = id; }
    const std::string& getSelectItem() const { return m_selected; }
    void setFirstCell(CGiftBoxCell* cell);
    /// The barn's tab begins with a cell that uses all of it.
    bool hasUseAllCell() const;
    void setTargetAreaBase(AreaBase* target);
    void resetContentOffset();
    void updateGiftTypeLabel();
    void setupForGuide();
    void hilightSelectedItem();
    void setUserInteractionEnabled(bool enabled);
    /// Whether a gift has opened something that stands on the window.
    bool hasPanelAbove() const;

    /// The message says why not.
    bool canUseLevelActivityPackage(int itemId, std::string& message);

    /// The list has just moved up: a quick second tap means the gift that was there before.
    bool hasJustMovedUp() const;
    void onUseTradeButtonClicked(const std::string& id, GiftUseTradeMode mode, CGiftBoxCell* cell);
    void onUseTradeCountConfirmed(const std::string& id, int count, GiftUseTradeMode mode);
    /// Puts a material into an object on the map.
    void onUseToGearORFriendTreeConfirmed(const std::string& id, AreaBase* target);
    void useAll(GIFT_TYPE type);
    void playUseAllAnimation(GIFT_TYPE type);
    void onRequestUpdateDone(const char* type, Zentik::IDataObject* reply, int packageId, int count);

    /// Shows the rewards of opened packages over the parent, where the player takes them. False when the server has
    /// opened none.
    static bool showLuckyPackages(Zentik::IDataObject* reply, int packageId, int count, engine::Node* parent);

protected:
    // What a press of Use does with gifts that aren't simply used up

    void onUseGardenObject(StoreData* gift);
    void onUseMapObject(StoreData* gift, int addOn);
    void onUseLuckybox(StoreData* gift);
    void onUseRain(StoreData* gift);
    void onUseStoveBook(StoreData* gift);
    void onUseBuildingSkin(StoreData* gift);
    void onUsePetHouseEquip(StoreData* gift);
    void onUseGearToken(StoreData* gift);
    void onUseNewHandGift(StoreData* gift);
    void onUseMultiLuckyBox(StoreData* gift);
    void onUseSpecialEvents(StoreData* gift);
    void onUseMaterials(StoreData* gift);
    /// False tells the player to go to the other farm.
    bool isUsingSceneMatch(StoreData* gift);
    void showSwitchSceneTip(SceneType scene);
    void initGiftTableView(engine::Node* parent);
    void addTradeAllMenu();

private:
    /// What the count panel's answer is for.
    enum class CountFor
    {
        Nothing,
        LuckyPackages,
        UseOrTrade
    };

    unsigned countCells() const;
    void addEmptyState(engine::Node* parent);
    void loadTypeDescriptions();
    void scrollTo(const engine::Point& offset);

    /// False for a gift that is used in the usual way, after asking how many.
    bool useInOwnWay(StoreData& gift);
    void askForCount(StoreData& gift, GiftUseTradeMode mode);
    /// The most that can be used, 0 for no limit. False when it is none, and the player knows why.
    bool findLimit(StoreData& gift, int& limit) const;
    StorePanelLayer* openCountPanel(StoreData& gift, int max, int value, int limit, GiftUseTradeMode mode, int zOrder);
    void useAllOf(const StoreData& gift);
    /// A window without any gift would stay blank. One with a note on it stays; the answered alert is none.
    void closeWhenEmpty(const QMAlertWindow* answered = nullptr);
    void useSprinkler(StoreData& gift);
    /// Tells why nothing needs the material now.
    void explainUnneeded(const StoreData& gift) const;
    void refreshPendingCell();
    /// "OK" and a close button. This window hears of it. The gift is what the question is about.
    void ask(const char* question, int tag, const StoreData* gift = nullptr);
    void tell(const char* message);

    /// False when the player was told that there is no room, or asked whether to go on all the same.
    bool checkRoomForPackages();
    void askOnFarm(const char* question, bool isAnswerHeard);
    void requestLuckyPackages();

    CGiftBoxFreeGiftLayer* m_owner; ///< not owned
    CGiftTableViewDataSource m_source;
    DefaultTableViewDelegate m_tableDelegate;
    engine::Weak<CustomColumnTableView> m_table;   ///< null when there was no gift to show
    std::array<std::string, 6> m_typeDescriptions; ///< by GIFT_TYPE
    engine::Weak<engine::Label> m_typeLabel;
    engine::Weak<engine::Node> m_emptyNote; ///< for a tab or a search without gifts
    engine::Weak<CGiftBoxCell> m_firstCell;
    engine::Weak<CGiftBoxCell> m_touchedCell;
    std::string m_selected;
    int64_t m_movedUpAt = 0;        ///< milliseconds of the steady clock
    engine::Ref<AreaBase> m_target; ///< what gets the materials

    std::string m_pendingId; ///< of the gift whose button was pressed last
    GiftUseTradeMode m_pendingMode = GiftModeUse;
    engine::Weak<CGiftBoxCell> m_pendingCell;
    engine::Ref<StoreData> m_pendingEvent; ///< waits for the player's agreement
    GIFT_TYPE m_pendingUseAll = GIFT_TYPE_NONE;
    CountFor m_countFor = CountFor::Nothing;
    int m_packageId = 0;
    int m_packageCount = 0;
    engine::Weak<QMAlertWindow> m_farmAlert; ///< may outlive the window
};
