#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/TableView.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreConfig.h"

#include <array>
#include <optional>
#include <string>

class MenuItemLabelImage;
class MysteryShopLayer;

namespace engine
{
class Sprite;
}

/// The offer that a token store cell shows. It outlives the store's own record, which the server may renew any time.
class CMysteryShopData
{
public:
    int getItemQuantity() const { return config ? config->getQuantityToBuy() : 0; }
    int getTokenCost() const { return config ? config->getTokenNeedCost() : 0; }
    /// There is an offer, and its item is known.
    bool isValid() const { return config && (config->getItemToBuy() <= 0 || item); }
    void clear() { *this = CMysteryShopData(); }

    std::optional<CMysteryStoreConfig> config;
    engine::Ref<StoreData> item; ///< null for a currency
    int tradeId = -1;
    std::string itemId; ///< as a text
    bool isTradedToday = false;
    std::string kind;
};

/// One token store offer; shows it and trades it.
class CMysteryShopCell : public engine::TableViewCell, public engine::has_slots
{
public:
    static CMysteryShopCell* create(const CMysteryStoreConfig* config, int tradeId, bool isTradedToday,
                                    MysteryShopLayer* window, const std::string& kind);

    CMysteryShopCell();
    ~CMysteryShopCell() override;

    bool init() override;
    bool initWithShopdata(const CMysteryStoreConfig* config, int tradeId, bool isTradedToday, MysteryShopLayer* window,
                          const std::string& kind);
    bool setShopData(const CMysteryStoreConfig* config, int tradeId, bool isTradedToday, const std::string& kind);
    void onEnter() override;
    void onExit() override;
    /// Empties it for another offer.
    void clearCell();
    void updateUI();

    /// Null for an empty cell.
    const CMysteryStoreConfig* getShopData() const { return m_data.config ? &*m_data.config : nullptr; }
    int getTradeId() const { return m_data.tradeId; }
    const std::string& getKind() const { return m_data.kind; }
    engine::Sprite* getIconImg() const { return m_icon.get(); }
    std::string getItemName();

    void startDownloadCall();
    void internetImageReady(const char* path, const char* name, const char* group);
    void setIconImage(const char* path);
    void setIconImage(engine::Sprite* icon);

    void enableTouch(bool enabled);
    bool isTouched(engine::Touch* touch);
    /// Shows the tip about the item, or takes it away.
    void checkToTurn(engine::Touch* touch);
    void removeTapTip();

    /// The button. Asks the player first, unless the purchase is confirmed.
    void buyItem(engine::Object* sender);
    /// The player has confirmed. False when nothing was bought after all.
    bool buyConfirmedItem();
    virtual bool getConfirmToBuy() { return m_isConfirmed; }
    virtual void setConfirmToBuy(bool confirmed) { m_isConfirmed = confirmed; }
    /// Gives the player what was bought.
    void addItemData(int itemId);
    void playBuyingAnim();
    void setHasTradedLabel();
    bool isAvatarItem();
    bool isOwnedCruiserComponent();

    bool isFlowerCell();
    /// False when the player can't pay.
    bool buyFlowerItem();
    bool isFlowerNeedPutToGround();

protected:
    void startTurn(engine::Touch* touch);
    bool buyFlower();
    /// What must be traded before, so often.
    bool isUnlockItemMissing() const;
    std::string getUnlockText() const;
    bool isVipLevelMissing() const;
    /// False after telling the player why it can't be his.
    bool mayOwn();
    /// False after showing what the player is short of.
    bool canPay();
    void showConfirmToBuyAlert();
    void showIslandNotAvailable();
    void showGoToGardenAlert();
    void showEnoughAlert();
    void showTokenNotEnoughAlert();

    // Parts of the cell
    void initBG();
    bool findOutIfSoldOut();
    void setCountLimitLabel();
    void initAvatarImg();
    void initFlipIcon();
    void initAlreadyHaveNumLabel();
    void initCollectableDecorationSprite();
    void setBuyBtn();
    void setLockCell();
    void setItemNumLabel();

    CMysteryShopData m_data;
    bool m_isConfirmed = false;
    bool m_isSoldOut = false;
    engine::Weak<MysteryShopLayer> m_window;
    engine::Weak<engine::Node> m_front; ///< a copy of the window's template
    std::array<engine::Point, 4> m_places;
    engine::Weak<engine::Sprite> m_icon;
    engine::Weak<MenuItemLabelImage> m_buyBtn;
};
