#pragma once

#include "Game/Goods/Shop/TokenStore/MysteryStoreParseHelper.h"
#include "Game/Session/WebService/CWebService.h"

#include <string>

/// Fetches the whole token store after the daily deadline.
class GetMysteryStoreData : public CWebService
{
public:
    GetMysteryStoreData();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};

/// Fetches fresh offers of the general token store.
class RefreshMysteryStoreData : public CWebService
{
public:
    explicit RefreshMysteryStoreData(const char* type);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;
};

/// Fetches a new set of offers for one token store kind.
class UpgradeOneMysteryStoreData : public CWebService
{
public:
    explicit UpgradeOneMysteryStoreData(const std::string& kind);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;

private:
    std::string m_kind;
};

/// Fetches the token store offers of the cruisers kind.
class RequestCruisersMysteryData : public CWebService, public MysteryStoreParseHelper
{
public:
    RequestCruisersMysteryData();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;
};

/// Refreshes one token store kind after a watched video.
class AdRefreshMysteryStoreData : public CWebService
{
public:
    explicit AdRefreshMysteryStoreData(const std::string& kind);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;

private:
    std::string m_kind;
};

/// Fetches which token store kinds offer a video refresh.
class GetAdTimeMysteryStoreData : public CWebService
{
public:
    GetAdTimeMysteryStoreData();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;
};
