#pragma once

#include "Engine/Base/Object.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <cstdint>
#include <mutex>
#include <queue>
#include <string>

namespace engine
{
class Array;
}

class QMAlertWindow;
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

    /// From any thread, after what goes with it was set.
    void addIAPResponse(IAPResponse response);
    /// False when there is none.
    bool getIAPResponse(IAPResponse& response);
    void onUpdateIAP(float);

    void setIAPStatus(IAPStatus status) { m_iapStatus = status; }
    void setResponseResult(bool success) { m_responseResult = success; }
    void setProductIdentifier(const char* id) { safeSetString(m_productIdentifier, id); }
    void setBoughtProductId(const char* data) { safeSetString(m_boughtProductId, data); }
    void setLocalizedIds(const char* prices) { safeSetString(m_localizedIds, prices); }

    IAPStore getStoreType() const { return m_storeType; }
    /// Null for none.
    static const char* getProductId(StoreData* item, IAPStore store);
    /// Null for none.
    StoreData* findProduct(const std::string& productId, IAPStore store);
    StoreData* findProduct(engine::Array* items, const std::string& productId, IAPStore store);
    /// Joined by commas.
    std::string getProductIds(IAPStore store);
    void updatePrices();

protected:
    static void safeSetString(std::string& field, const char* text);
    static std::string toString(int number);

    bool m_responseResult = false;
    std::string m_productIdentifier;
    IAPStatus m_iapStatus = IAPStatusAnswered;
    std::string m_localizedIds;
    std::string m_boughtProductId;
    std::string m_purchaseProductId;
    std::string m_payload;

private:
    IAPStore m_storeType;
    std::mutex m_responseMutex;
    std::queue<IAPResponse> m_responses;
};
