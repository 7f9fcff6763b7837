#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/TableView.h"

#include <string>

class CMysteryStoreConfig;
class MenuItemLabelImage;
class MysteryShopLayer;
class StoreData;

namespace engine
{
class Sprite;
}

/// The offer that a token store cell shows.
class CMysteryShopData
{
public:
    int getItemQuantity() const;
    int getTokenCost() const;
    /// There is an offer, and its item is known.
    bool isValid() const;
    void clear();

    CMysteryStoreConfig* config = nullptr;
    StoreData* item = nullptr; ///< null for a currency
    int tradeId = -1;
    std::string itemId; ///< as a text
    bool isTradedToday = false;
    std::string kind;
};

/// One token store offer; shows it and trades it.
class CMysteryShopCell : public engine::TableViewCell, public engine::has_slots
{
public:
    static CMysteryShopCell* create(CMysteryStoreConfig* config, int tradeId, bool isTradedToday,
                                    MysteryShopLayer* window, const std::string& kind);

    CMysteryShopCell();
    ~CMysteryShopCell() override;

    bool init() override;
    bool initWithShopdata(CMysteryStoreConfig* config, int tradeId, bool isTradedToday, MysteryShopLayer* window,
                          const std::string& kind);
    bool setShopData(CMysteryStoreConfig* config, int tradeId, bool isTradedToday, const std::string& kind);
    void onEnter() override;
    void onExit() override;
    /// Empties it for another offer.
    void clearCell();
    void updateUI();

    CMysteryStoreConfig* getShopData() const { return m_data.config; }
    int getTradeId() const { return m_data.tradeId; }
    const std::string& getKind() const { return m_data.kind; }
    engine::Sprite* getIconImg() const;
    std::string getItemName();
    /// The first two lines of the name.
    void getItemNameStr(std::string& first, std::string& second);

    void startDownloadCall();
    void internetImageReady(const char* path, const char* name, const char* group);
    void setIconImage(const char* path);
    void setIconImage(engine::Sprite* icon);

    void enableTouch(bool enabled);
    bool isTouched(engine::Touch* touch);
    /// Shows the tip about the item, or takes it away.
    void checkToTurn(engine::Touch* touch);
    void removeTapTip();

    /// The button. The window calls it again, once the player has confirmed.
    void buyItem(engine::Object* sender);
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
    MysteryShopLayer* getParentLayerOfAlert();
    void showConfirmToBuyAlert();
    void showIslandNotAvailable();
    void showGoToGardenAlert();
    void showEnoughAlert();
    void showTokenNotEnoughAlert();

    // Parts of the cell
    void initBG();
    void setCountLimitLabel();
    void initAvatarImg();
    void initFlipIcon();
    void setNameLabelTxt();
    void initAlreadyHaveNumLabel();
    void initCollectableDecorationSprite();
    void initBuyBtn();
    void setBuyBtn();
    void setLockCell();
    void setItemNumLabel();

    CMysteryShopData m_data;
    bool m_isConfirmed = false;
    bool m_isSoldOut = false;
    engine::Weak<MysteryShopLayer> m_window;
    engine::Weak<engine::Node> m_front; ///< a copy of the window's template
    engine::Weak<engine::Sprite> m_icon;
    engine::Weak<MenuItemLabelImage> m_buyBtn;
};
