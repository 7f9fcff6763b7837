#pragma once

#include <map>
#include <string>

enum PAYMENT_TYPE : int;

/// Keeps unfinished deliveries on the device, so that they are tried again whenever the farm has loaded.
class CWebCachePayment
{
public:
    static CWebCachePayment* sharedWebCachePayment();

    /// The request's parameters. The answer is the delivery's number.
    int saveContract(const std::map<std::string, std::string>& entries, PAYMENT_TYPE type);
    void removeContract(int number);
    /// Sends all that were kept.
    void loadCachedContract();
};
