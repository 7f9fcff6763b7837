#pragma once

#include "Library/Util/CSingleton.h"

#include <string>
#include <vector>

class CWidgetManager;

/// One entry of the home-screen widget.
struct AppWidgetItem
{
    std::string first;
    std::string second;
    std::string third;
};

/// The platform's service that publishes the home-screen widget.
class IAppWidgetProvider
{
public:
    virtual ~IAppWidgetProvider() = default;

    virtual void updateWidget(CWidgetManager* manager) = 0;
};

/// Hands the home-screen widget its content when the game pauses.
class CWidgetManager : public Zentik::CSingleton<CWidgetManager>
{
public:
    void update();

    /// One list for each widget.
    const std::vector<std::vector<AppWidgetItem>>& getItems() const { return m_items; }

private:
    std::vector<std::vector<AppWidgetItem>> m_items;
};
