#pragma once

#include <string>

namespace engine
{
struct Point;
}

/// Shows and hides a +1 button over the game.
class IGooglePlusOneService
{
public:
    virtual ~IGooglePlusOneService() = default;

    virtual void showButton(const std::string& url, const engine::Point& position) = 0;
    virtual void hideButton() = 0;
};

/// Has the Java side draw it.
class CGooglePlusOneService : public IGooglePlusOneService
{
public:
    void showButton(const std::string& url, const engine::Point& position) override;
    void hideButton() override;
};
