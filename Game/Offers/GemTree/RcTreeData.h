/*
 * Holds the player's progress with the tree: product, times collected, next deadline and a link to
 * the offer's setting.
 */
#pragma once

#include <cstdint>

class RcTreeSetting;

/// The player's tree.
class RcTreeData
{
public:
    virtual ~RcTreeData() = default;

    /// 0 for none.
    virtual int getProductId() const { return m_productId; }
    virtual void setProductId(int value) { m_productId = value; }
    virtual int getHaveCollectTimes() const { return m_haveCollectTimes; }
    virtual void setHaveCollectTimes(int value) { m_haveCollectTimes = value; }
    /// When it is ripe again.
    virtual int64_t getCollectDeadline() const { return m_collectDeadline; }
    virtual void setCollectDeadline(int64_t value) { m_collectDeadline = value; }
    // Null until a setting is linked, so callers must check it.
    virtual RcTreeSetting* getRcTreeSetting() const { return m_rcTreeSetting; }
    virtual void setRcTreeSetting(RcTreeSetting* setting) { m_rcTreeSetting = setting; }

    // Assigning a fresh object also clears the link to the setting, but doesn't delete the
    // setting.
    void setToDefault() { *this = RcTreeData(); }

private:
    int m_productId = 0;
    int m_haveCollectTimes = 0;
    int64_t m_collectDeadline = 0;
    RcTreeSetting* m_rcTreeSetting = nullptr; ///< not owned
};
