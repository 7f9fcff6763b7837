/*
 * Checks the store of paid contracts: loadCachedContract sends what is stored, and a contract
 * stays until the server answers with status true, so a delivery that failed is sent again at the
 * next load.
 */
#include "Game/Offers/Payment/CWebCachePayment.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Offers/Payment/SendPaidItemToUser.h"
#include "Tests/Support/ActionQueue.h"

using CWebCachePaymentTest = ActionQueue;

TEST_F(CWebCachePaymentTest, SendsEachDeliveryUntilTheServerHasMadeIt)
{
    GlobalData::instance()->getPlayerData()->setUid("1001");
    CWebCachePayment& cache = *CWebCachePayment::sharedWebCachePayment();
    cache.saveContract({{"product_id", "500"}}, PAYMENT_TYPE_MM);
    cache.saveContract({{"product_id", "501"}, {"note", "a b"}}, PAYMENT_TYPE_DEFAULT);
    cache.loadCachedContract();
    ASSERT_EQ(web.requests.size(), 2u);
    // The fields are sorted by name and encoded, which turns the space in the note into %20. The
    // player's uid is added when sending.
    EXPECT_EQ(WebRecorder::getBody(*web.requests[1]), "appid=&note=a%20b&product_id=501&uid=1001");
    answer(R"({"status": true})");
    // The answers go to the requests in their order: 500 is delivered and dropped, 501 is refused
    // and stays.
    answer(R"({"status": false})");
    cache.loadCachedContract();
    ASSERT_EQ(web.requests.size(), 1u);
    EXPECT_EQ(WebRecorder::getBody(*web.requests[0]), "appid=&note=a%20b&product_id=501&uid=1001");
    answer(R"({"status": true})");
    cache.loadCachedContract();
    EXPECT_TRUE(web.requests.empty());

    const int unknown = cache.saveContract({{"product_id", "501"}}, static_cast<PAYMENT_TYPE>(3));
    cache.loadCachedContract();
    EXPECT_TRUE(web.requests.empty()) << "nobody knows where to";
    // The contract was not sent and would otherwise stay in the shared cache for later tests.
    cache.removeContract(unknown);
}
