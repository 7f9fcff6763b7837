#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageData.h"

/// Is told how the gift box on the HUD should look.
class COnlineGiftPackageUIDelegate
{
public:
    virtual ~COnlineGiftPackageUIDelegate() = default;

    virtual void setCountingDown(const char* text) = 0;
    virtual void setGetRewardStatus() = 0;
    virtual void close() = 0;
};

/// Is told what the claim panel of an online gift should do.
class CGettingOnlineGiftDelegate
{
public:
    virtual ~CGettingOnlineGiftDelegate() = default;

    virtual void setCountingDown(const char* text) = 0;
    virtual void runGetRewardAction() = 0;
    virtual void refreshLayer(float) = 0;
};

/// Counts down to the next gift for time spent online.
class COnlineGiftPackageController : public engine::Object
{
public:
    static COnlineGiftPackageController* getInstance();
    static void purgeInstance();

    /// The last gift was claimed just now.
    virtual bool getShowRatingPanel() const { return m_showRatingPanel; }
    virtual void setShowRatingPanel(bool shown) { m_showRatingPanel = shown; }

    bool hasGiftToGet() const;
    /// It can be claimed now.
    bool isPrepared();
    bool hasGotLastReward() const { return m_data.hasGotLastReward(); }
    void scheduleUpdate();
    /// Claims it.
    void getReward();
    /// Tells the server how far the step is.
    void saveStatus();
    COnlineGiftPackageData* getOnlineGiftPackageData() { return &m_data; }
    void setOnlineGiftPackageData(const COnlineGiftPackageData& data) { m_data = data; }

    // Not owned: whoever sets itself here sets null before it goes

    void setOnlineGiftPackageUIDelegate(COnlineGiftPackageUIDelegate* delegate) { m_boxDelegate = delegate; }
    void setGettingOnlineGiftDelegate(CGettingOnlineGiftDelegate* delegate) { m_panelDelegate = delegate; }

    /// The script function runs once when the claim panel goes.
    void setCloseReturnHandler(int handler);
    int getCloseReturnHandler() const;
    void doCloseReturn();

protected:
    void updateOnlineTime(float);

private:
    bool m_showRatingPanel = false;
    COnlineGiftPackageData m_data;
    COnlineGiftPackageUIDelegate* m_boxDelegate = nullptr;
    CGettingOnlineGiftDelegate* m_panelDelegate = nullptr;
    engine::ScriptHandler m_closeReturnHandler;
};
