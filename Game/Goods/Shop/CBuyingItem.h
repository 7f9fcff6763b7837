#pragma once

#include <string>

class AreaData;
class ShopCell;
class ShopData;

namespace engine
{
class Dictionary;
}

/// Buys one shop item; each item family has its own way. It belongs to a cell of the shop.
class CBuyingItem
{
public:
    /// The one for the cell's item. The caller owns it. Null without a cell.
    static CBuyingItem* getBuyingItemInstance(ShopCell* cell);

    explicit CBuyingItem(ShopCell* cell) : m_cell(cell) {}
    virtual ~CBuyingItem() = default;
    CBuyingItem(const CBuyingItem&) = delete;
    CBuyingItem& operator=(const CBuyingItem&) = delete;

    /// The player has confirmed it, and can pay.
    virtual void buyItem(ShopData* item) = 0;
    /// Tells the shop window that a purchase is under way.
    virtual void setBuying(bool buying);

protected:
    /// False when the player can't pay. Then there is nothing to give.
    bool payForItem(ShopData* item);
    void playBoughtAnimation();
    /// "+5 XP" flies from the cell's button, if it has one.
    void flyExperience(int experience);
    /// One of them is still being built: leads the player there.
    void guideFinishConstructionFirst(ShopData* item);
    /// A farm action that the piggy bank counts too.
    void saveActionForRc(AreaData* record, const char* actionType, const char* method, engine::Dictionary* parameters,
                         int itemId, int count, bool taskSignal);

    /// Saves the purchase of a special deal. False for any other item.
    bool saveSpecialDeal(ShopData* item);
    /// Saves a special deal, or the usual action with these parameters.
    void savePurchase(ShopData* item, engine::Dictionary* parameters);
    /// The object goes to the map as soon as it is there.
    void startDownload(ShopData* item);
    /// The text goes over the shop window.
    void showTopTip(const std::string& text);

    ShopCell* m_cell;
};

/// Whether the player may have one more of it. If not, refuses it.
bool canBuy(ShopData* item);
/// Tells the player that there are as many as allowed, and closes the shop.
void refuseAsExisting(ShopData* item, int limit);
// The overlay while a bought item is fetched
void showBuyLoadingScreen();
void hideBuyLoadingScreen();

/// Buys a coin or premium-currency pack with real money.
class CBuyingCurrency : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};

/// Buys a decoration that is sold as a purchase pack.
class CBuyingDiscountDeco : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};

/// Buys a farm theme for premium currency or real money.
class CBuyingFarmTheme : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};

/// Buys operations, gas, power, tickets, pet food and automation objects.
class CBuyingAutomation : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;

private:
    void saveAction(ShopData* item);
};

/// Buys materials, sprinklers among them, for objects that need them.
class CBuyingMaterials : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;

private:
    void showMissingParent(ShopData* item);
};

/// Buys fertilizers, kettles and saws.
class CBuyingFarmAides : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};

/// Buys a lucky box into the gift box.
class CBuyingLuckybox : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};

/// Buys a lucky package into the gift box.
class CBuyingLuckyPackage : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};

/// Buys a recipe book and unlocks it at the stove.
class CBuyingStoveBook : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};

/// Buys the next expansion of the farm.
class CBuyingExpandRanch : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;

private:
    bool isNextExpansionValid(int size);
    void invalidExpansion();
    void validExpansion(ShopData* item);
};

/// Buys rain and lets it fall on the farm.
class CBuyingRain : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;

private:
    void buyRain(ShopData* item);
    void cannotBuyRain(const char* text);
};

/// Buys a machine and downloads it for placing.
class CBuyingGear : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};

/// Buys a building and downloads it for placing.
class CBuyingBuildings : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};

/// Buys an animal when its house or pond has room.
class CBuyingAnimals : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};

/// Buys a collect machine, once each.
class CBuyingSpecial : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};

/// Buys seeds, trees, decorations and everything without a way of its own.
class CBuyingOthers : public CBuyingItem
{
public:
    using CBuyingItem::CBuyingItem;

    void buyItem(ShopData* item) override;
};
