#pragma once

/// A butterfly's place in space, and what every kind can do.
class ButterflyBase
{
public:
    virtual ~ButterflyBase() = default;

    virtual void setOption(const char*) {}
    virtual void setActive(bool active) { m_active = active; }
    virtual bool isActive() const { return m_active; }
    virtual void setPosition(float x, float y, float z);
    /// Degrees around each axis.
    virtual void setRotation(float x, float y, float z);
    virtual float getX() const { return m_x; }
    virtual float getY() const { return m_y; }
    virtual float getZ() const { return m_z; }
    virtual float getRotX() const { return m_rotX; }
    virtual float getRotY() const { return m_rotY; }
    virtual float getRotZ() const { return m_rotZ; }
    virtual bool init() { return true; }
    virtual void draw() {}
    virtual void update() {}

private:
    float m_x = 0;
    float m_y = 0;
    float m_z = 0;
    float m_rotX = 0;
    float m_rotY = 0;
    float m_rotZ = 0;
    bool m_active = true;
};

/// The caller owns it. Null for an unknown name.
ButterflyBase* createButterfly(const char* name);
