#pragma once

namespace engine
{
class Texture;
}
class AreaBase;

/// Records whether the player wants snow lying on the farm. None is made.
class SnowAccLayer
{
public:
    /// Of the snow's node on the map.
    static constexpr int nodeTag = 20171214;

    static SnowAccLayer* sharedInstance();
    SnowAccLayer();

    bool isEnabled() const { return false; }
    /// Ends what there is of it, whatever the argument.
    void setEnabled(bool enabled);
    void hide();
    bool isHide() const { return m_hidden; }
    void removeSnowLayer();
    void needRefresh() {}
    void checkToRefresh() {}
    void refreshSnowTexture(bool) {}
    engine::Texture* createSnowTexture(AreaBase*) { return nullptr; }

protected:
    bool m_enabled = false;
    bool m_hidden = false;
};
