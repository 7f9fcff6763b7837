#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <string>

/// Hands the shared wheel rewards to the wheel's script. False without data or the script.
bool parseShareWheelData(Zentik::IDataObject* data);

/// Fetches a new fortune wheel after the deadline.
class RequestRefreshWheel : public CWebService
{
public:
    RequestRefreshWheel();

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};

/// Offers a wheel reward to the player's close friends.
class RequestLuckyWheelShare : public CWebService
{
public:
    RequestLuckyWheelShare(const std::string& uid, const std::string& cost, const std::string& rewardKey,
                           const std::string& shareIndex);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};

/// Takes back a wheel reward offered to close friends.
class RequestLuckyWheelRemoveShare : public CWebService
{
public:
    RequestLuckyWheelRemoveShare(const std::string& uid, const std::string& shareIndex);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};

/// Buys a wheel reward that a neighbour shares.
class RequestLuckyWheelBuyShare : public CWebService
{
public:
    RequestLuckyWheelBuyShare(const std::string& uid, const std::string& neighborUid, const std::string& shareIndex);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};

/// Fetches the reward of one of the player's shares.
class RequestLuckyWheelGetShareReward : public CWebService
{
public:
    RequestLuckyWheelGetShareReward(const std::string& uid, const std::string& shareIndex);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};

/// Fetches the wheel rewards that a player shares.
class RequestLuckyWheelShareData : public CWebService
{
public:
    explicit RequestLuckyWheelShareData(const std::string& uid);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
