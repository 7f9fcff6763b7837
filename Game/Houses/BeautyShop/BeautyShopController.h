#pragma once

/// Opens the beauty shop, and shares its choices with the scripts.
class BeautyShopController
{
public:
    virtual ~BeautyShopController() = default;

    // The scripts' values while they run, else those kept here

    /// What the panel opens with.
    virtual int getSelectedBeautyId();
    virtual void setSelectedBeautyId(int productId);
    virtual bool getIfShowSelectGuide();
    virtual void setIfShowSelectGuide(bool show);
    virtual int getBeautyQueueSlotNum();
    virtual void setBeautyQueueSlotNum(int count);
    /// The panel comes back after a detour.
    int getBeautyShopReopen();
    void setBeautyShopReopen(int type);

    /// Without a shop, the player is led to buying or finishing it.
    void gotoBeautyshop(int productId);
    void gotoBeautyshopProcessingContainer(const char* stateKey);
    void gotoProcessingPanelForProduct(int productId);
    void switchToProcessingPanel(int productId);
    /// 0 ready, 1 not in the catalogue, 2 not on the farm, 3 under construction.
    int checkBeautyshopAvailability();
    bool isLuaEnabled();

protected:
    int m_reopenType = 0;
    int m_selectedBeautyId = 0;
    bool m_showsSelectGuide = false;
    int m_queueSlotCount = 0;
};
