#pragma once

#include "Game/Objects/AreaBase.h"

class IFeatureLevelupCallback;

/// Stands for a feature in the upgrade panel, and wherever material is put into a building. It is on no map.
class CLevelupDummyAreaBase : public AreaBase
{
public:
    explicit CLevelupDummyAreaBase(AreaData* record);

    int canUseMaterial(int itemId) override;
    /// The feature tells the server.
    void useMaterial(int itemId, int count) override;
    /// Lives longer. May be null.
    virtual IFeatureLevelupCallback* getFeatureLevelupCallback() const { return m_callback; }
    virtual void setFeatureLevelupCallback(IFeatureLevelupCallback* callback) { m_callback = callback; }
    /// Everything for the next level is there.
    bool checkLevelup();

private:
    IFeatureLevelupCallback* m_callback = nullptr;
};
