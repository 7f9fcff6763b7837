#pragma once

#include <map>
#include <string>

/// The level from which one counter is offered.
struct InfoBarConfig
{
    int type = 0; ///< a USER_PROPERTY_TYPE
    std::string name;
    int level = 0;
};

/// Tells from which level the counter of a property may show.
class CInfoBarSetting
{
public:
    static CInfoBarSetting* instance();

    void load();
    /// Also true for who owns some of it already, and for a property without a setting.
    bool isReady(int type);

private:
    std::map<int, InfoBarConfig> m_configs;
};
