#pragma once

#include "Engine/Base/Object.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <cstdint>
#include <mutex>
#include <queue>
#include <string>
#include <vector>

class QMAlertWindow;
class ShopData;
class StoreData;

/// What a store's answer asks the main thread to do.
enum IAPResponse : int32_t
{
    IAPResponseCancelled = 1,
    IAPResponseFailed = 2,
    IAPResponsePaid = 3,
    IAPResponsePrices = 4
};

/// How a store's purchase stands.
enum IAPStatus : int32_t
{
    IAPStatusAnswered = 1,
    IAPStatusFailed = 2,
    IAPStatusRunning = 3,
    IAPStatusSetupError = 4,
    IAPStatusAccountError = 5,
    IAPStatusCancelled = 6
};

/// The store whose product ids are used.
enum IAPStore : int
{
    IAPStoreNone = 0,
    IAPStoreGoogle = 1,
    IAPStoreAmazon = 2,
    IAPStoreHuawei = 3
};

/// One answer of a store, waiting for the main thread.
struct IAPAnswer
{
    IAPResponse response = IAPResponseFailed;
    IAPStatus status = IAPStatusAnswered;
    std::string productId{}; ///< as the store calls it
    std::string payload{};   ///< what the game had the purchase carry along
    std::string order{};     ///< the store's own number for it; empty when it has none
    std::string prices{};
};

/// The base of what buys packs in a platform's store. The store answers on threads of its own; the answers are handled
/// on the main thread, once a frame.
class CPaymentInterface : public engine::Object, public QMAlertWindowDelegate
{
public:
    explicit CPaymentInterface(IAPStore store);
    ~CPaymentInterface() override;

    /// Starts to handle answers.
    virtual void init();
    virtual void checkOngoingPurchases() = 0;
    /// The extra text may be null.
    virtual void doPurchase(const char* productId, int itemId, const char* extra) = 0;
    virtual void finishTransaction(bool success) = 0;
    virtual void setIAPCurrencyAndPrice() = 0;
    virtual void setUid(const char* uid) = 0;
    /// Without a second button when that is null.
    virtual void showAlert(const char* text, const char* button, const char* secondButton, int tag);
    virtual void showAlertError(float = 0);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    virtual void showLoading(const char* text);
    virtual void hideLoading();
    virtual void processIAPResponse(IAPResponse response) = 0;
    /// One product of the store's price list.
    virtual void processProductSku(const std::string& entry) = 0;

    /// From any thread.
    void addIAPResponse(IAPAnswer answer);
    /// False when there is none.
    bool getIAPResponse(IAPAnswer& answer);
    void onUpdateIAP(float);

    IAPStore getStoreType() const { return m_storeType; }
    /// Empty for none.
    static std::string getProductId(StoreData* item, IAPStore store);
    /// Null for none.
    static ShopData* findProduct(const std::string& productId, IAPStore store);
    /// Joined by commas.
    static std::string getProductIds(IAPStore store);
    void updatePrices();

protected:
    /// The text that tells the player of a failure. Null for none.
    virtual const char* getErrorKey(IAPStatus status) const;
    /// All packs that a store sells: premium currency, coins, and what counts as currency.
    static std::vector<ShopData*> getPacks();
    /// Those of one list of the shop.
    static std::vector<ShopData*> getPacks(const char* name);
    /// Gives the player what was paid for, and thanks for it. False when the order was delivered before.
    bool deliver(StoreData& pack, const std::string& offer, const std::string& order);

    IAPAnswer m_answer; ///< the one that is handled
    std::string m_purchaseProductId;
    std::string m_payload;

private:
    IAPStore m_storeType;
    std::mutex m_responseMutex;
    std::queue<IAPAnswer> m_responses;
};
