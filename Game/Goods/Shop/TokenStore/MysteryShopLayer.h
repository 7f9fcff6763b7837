#pragma once

#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStatus.h"
#include "Game/Goods/Shop/TokenStore/MysteryDataSource.h"
#include "Game/UI/Alert/QMCheckWindow.h"

#include <set>

class CMysteryShopCell;

/// The token store window, built on the shop window. Its classes are the kinds of token.
class MysteryShopLayer : public ShopLayer, public QMCheckWindowDelegate
{
public:
    /// The alerts that cells show over the window.
    enum AlertTag
    {
        AlertFewTokens = 101,
        AlertBuy = 102,
        AlertGarden = 104,
        AlertFreeRefresh = 105,
        AlertCantRefresh = 106,
        AlertPaidRefresh = 109,
        AlertSwitchFarm = 112,
        AlertOwnsAll = 113,
        AlertVip = 114
    };

    /// Opens on a trade, or on a class and tab. The arrow to the guide shows once, again, or not at all.
    static MysteryShopLayer* create(int focusTradeId, int classIndex, int tab, bool arrow, bool, bool showGuideAgain,
                                    bool skipGuide);

    MysteryShopLayer();
    ~MysteryShopLayer() override;

    using ShopLayer::init;
    bool init(int focusTradeId, int classIndex, int tab, bool arrow, bool showGuideAgain, bool skipGuide);
    void onEnter() override;
    void onExit() override;
    void close() override;
    /// Closes it with its animation.
    void closeLayer() { willClose(0); }
    /// Shows the current class again.
    void reloadMysteryShop();

    ShopType getShopType() override { return ShopTypeToken; }
    /// Empty past the end.
    std::string getMysShopTypeById(int classIndex);
    void menuCallback(engine::Object* sender) override;
    void showAlert(AlertTag tag, const std::string& text, bool asks, int itemId = 0);
    /// The player's OK buys what the cell offers.
    void askToBuy(CMysteryShopCell* cell, const std::string& question);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked) override;
    void switchClasses(int classIndex, int tab) override;
    void refreshView() override;
    void setShopListTouchEnabled(bool enabled) override;
    void updateDiscountInfo() override {}
    void switchShop() override;
    void checkToTurnCell(engine::Touch* touch) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    /// Tells when a locked kind opens, or that all was bought. True when it shows.
    bool updateLockHint();

    // New offers

    void updateRefreshTimes();
    void popRefreshAlert();
    void doRefresh(bool free);
    void playRefreshAnim();
    void refreshAnimDone();
    void refreshAdsBtn();
    engine::MenuItemSprite* getAdsBtn();
    void onViewAdsBtn(engine::Object* sender);
    void onAdsPlay(int) {}
    void onAdsFinish(int result);
    void addVipAddButton();
    void onOpenVipButton(engine::Object* sender);

    // Tokens, countdown and guides

    void tokenChanged(int tokenId, int change);
    void updateMysteryCountingDownLabel(float = 0);
    /// Where the countdown of the current kind goes, or null.
    engine::Node* getCountingDownNode();
    engine::Label* getDispLabel(ShopResType type) override;
    void showGuideLayer(float delay, bool stayOnTap);
    void onBtnMysteryTips();
    bool isTypeCellLocked(int classIndex) override;

protected:
    void initDispResource() override {}
    void initRefreshPanel() override;
    void initSwitchShopArea() override;
    std::string getSwichText() override { return "Go to Shop"; }
    void initRoof() override;
    void initCheckBox() override;
    void serilizeIndexAndNum() override;
    void retrieveData(int classIndex, int tab) override;
    void setItemViewList() override;
    void addUnlockItemsTip() override {}

private:
    std::string getKind() { return getMysShopTypeById(m_classIndex); }
    void showTokens(const std::string& kind);
    void askToPayForRefresh();
    void buyConfirmed();
    void askToWearAvatar(CMysteryShopCell& cell);
    void switchFarm();
    static bool isFilterOn(const std::string& kind);
    void toggleKindFilter();

    CMysteryStatus m_status;
    MysteryDataSource m_mysteryDataSource;
    engine::Ref<CMysteryShopCell> m_cellToBuy; ///< while the player is asked
    std::set<std::string> m_requestedKinds;    ///< asked for once, when they had nothing to show
    bool m_showsGuideAgain = false;
    bool m_skipsGuide = false;
    bool m_isRefreshAnimating = false;
    bool m_isSwitchingFarm = false;
};
