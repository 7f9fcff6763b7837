#pragma once

#include "Game/Goods/GiftBox/LuckyPackage/rewardItem.h"
#include "Game/Session/WebService/CWebService.h"

/// Fetches the contents of the daily VIP packs.
class GetVipPackData : public CWebService
{
public:
    explicit GetVipPackData(int count);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void processError() override;

    int getCount() const { return m_count; }
    /// Empty after a failure.
    const std::vector<rewardItem>& getItems() const { return m_items; }

private:
    int m_count;
    std::vector<rewardItem> m_items;
};
