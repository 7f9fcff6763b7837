#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/TableView.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Goods/Shop/Offer.h"
#include "Game/Guides/CDuckGoosePondBuyGuideLayer.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <array>
#include <memory>
#include <string>

class CBuyingItem;
class MenuItemLabelImage;
class ShopData;
class ShopLayer;
enum SpecialDealType : int;
struct BuyButtonFace;
struct LimitConfig;

namespace engine
{
class Label;
class Sprite;
}

/// One catalogue item in the shop list; shows it and buys it.
class ShopCell : public engine::TableViewCell,
                 public CResourceZipDownloaderDelegate,
                 public engine::has_slots,
                 public QMAlertWindowDelegate,
                 public DuckGoosePondAnimationDelegate
{
public:
    static ShopCell* create();

    ShopCell();
    ~ShopCell() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;

    /// Shows the item. Runs again after a purchase that changes the offer.
    void setShopData(ShopData* item, ShopLayer* window);
    ShopData* getShopData() const;
    ShopLayer* getShopLayer() const;
    void setShopLayer(ShopLayer* window);
    engine::Sprite* getIconImage() const;
    MenuItemLabelImage* getBuyBtn() const;
    /// Null for an item without a limit.
    LimitConfig* getLimitConfig();

    /// Shows the icon, or a sign of waiting until it has come.
    void startDownloadCall();
    void internetImageReady(const char* path, const char* name, const char* group);
    void setIconImage(const char* path);
    /// A decoration that is sold as a pack shows itself in place of an icon, once its files have come.
    void fetchModel();
    void setModel();
    /// A copy of the icon flies to the HUD's gift box.
    void flyToGiftbox();

    // From the tap to the purchase

    void onMenuItemBuy(engine::Object* sender);
    /// Buys what the button offers, and asks the player where it has to.
    void tryBuyItem();
    /// Shows what the player must see before, then buys.
    void buyItem();
    void showBuyItemConfirmWindow();
    /// True when the alert shows now.
    bool showLimitedDurationItemAlertWindow();
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    void completedDuckGooseAnimation() override;
    /// Buys the theme, for premium currency or as a pack.
    void setFarmThemeByRC(bool byRC);
    bool isFarmThemeByRC() const { return m_isFarmThemeByRC; }
    void tryBuyFarmTheme();
    /// Asks the script of the farm themes. 1: it has answered.
    static int dispatch(const std::string& command, const CLuaHelper::Values& arguments, CLuaHelper::Values& results,
                        int count);
    // Buttons of the guides before a purchase
    void onClickConfirmBuyItem(engine::Object*) { excuteBuyItem(); }
    void buyCombineBaseLevelUp(engine::Object*) { excuteBuyItem(); }
    void onSkipBaseBuying(engine::Object*) { setBuying(false); }
    void onCancelBuyItem() { setBuying(false); }
    void onToggleTutorialReminder(engine::Object* toggle);
    void onBuyItemTutorialViewed();

    void excuteBuyItem();
    CBuyingItem* getBuyingItem();
    CResourceDownloadManager* getDownloadManager();
    bool isNextExpansionValid(int size);

    // A bought object goes to the map once its pictures are there.

    void zipDownloadSuccess(CResourceDownloadManager* downloader) override;
    void zipDownloadFailure(CResourceDownloadManager* downloader) override;

    // What the item is good for

    static bool isFlipIconNeeded(ShopData* item);
    static std::string getDescpStr(ShopData* item);
    bool isTouched(engine::Touch* touch);
    /// Shows the tip, or takes it away.
    void startTurn(engine::Touch* touch);
    void removeTapTip();
    void onBtnTips(engine::Object* sender);

protected:
    void setBuying(bool buying);
    /// Shows the item as it is offered now.
    void showOffer();
    /// Whether it can be had as the button says. If not, the button learns better.
    bool isStillOffered();
    /// Asks whether premium or trade currency may be spent, then buys. Who has too little is told.
    void confirmAndBuy();
    /// True when a guide shows, whose button buys.
    bool showGuideBeforeBuying();
    bool showReminderGuide(const char* layout, const char* title, const char* seenKey);

    BuyButtonFace chooseButtonFace();
    BuyButtonFace chooseThemeFace();

    /// Shows a part of the body, at another place if there is one. Null when the layout lacks it.
    engine::Node* showPart(int tag, const engine::Point* place = nullptr);
    void addOwnedCount();
    void addDescription();
    /// It has a sign that a tap tells more.
    bool hasMoreToRead() const;
    void addPreviewButton();
    void addInstanceCount();
    void addLandmarkPoints();
    void addBookQuality();
    void createShopCell();
    void resetShopCell();
    void createBuyBtn();
    void addLockFeature();
    void addPromotionFeature();
    void decorateWithPromotionUI(const std::string& kind, int base, int total, int rate);
    void addRightTopBanner(const std::string& text);
    void setupForLimitation();
    void setupForLimitDuration();
    void setupForSingleItemPromotion();
    void countingDownForSingleItemPromotion(float = 0);
    void updateThemeCountDown(float passed = 0);

    engine::Ref<ShopData> m_shopData;
    engine::Weak<ShopLayer> m_shopLayer;
    SpecialDealType m_specialDealType = {};
    Offer m_offer; ///< as the button says it
    bool m_isMapLimitReached = false;
    bool m_isFarmThemeByRC = true;
    bool m_isLimitAlertShown = false;            ///< the player knows that the item goes again
    bool m_isAsked = false;                      ///< the player wants the item, and hasn't got it yet
    engine::Weak<engine::Node> m_body;           ///< a copy of the window's template
    std::array<engine::Point, 4> m_anchorPoints; ///< where the marks go
    engine::Weak<engine::Sprite> m_icon;
    engine::Weak<MenuItemLabelImage> m_buyBtn;
    engine::Weak<engine::Label> m_timeText; ///< until a promotion ends
    std::unique_ptr<CBuyingItem> m_buyingItem;
    engine::Ref<CResourceDownloadManager> m_downloadManager;
};
