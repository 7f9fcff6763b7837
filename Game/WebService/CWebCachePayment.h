#pragma once

#include <map>
#include <string>

enum PAYMENT_TYPE : int;

/// Keeps one unfinished delivery on the device, so that it is tried again whenever the farm has loaded.
class CWebCachePayment
{
public:
    static CWebCachePayment* sharedWebCachePayment();

    /// The request's parameters. Replaces an older delivery.
    void saveContract(const std::map<std::string, std::string>& entries, PAYMENT_TYPE type);
    void removeContract();
    /// Sends what was kept.
    void loadCachedContract();
};
