#pragma once

#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

/// An item bubble with a further line, such as the stock, and a button. It takes every touch.
class CMaterialTipsWithButtonLayer : public CMaterialTapTipsLayer
{
public:
    /// An empty frame gives no button.
    static CMaterialTipsWithButtonLayer* create(int itemId, bool showStock, const char* buttonFrame,
                                                const char* extra = nullptr, const char* tips = nullptr,
                                                const char* name = nullptr);
    CMaterialTipsWithButtonLayer(int itemId, bool showStock, const char* buttonFrame, const char* extra,
                                 const char* tips, const char* name);
    bool init() override;

    /// Called once, at the first press.
    void registerCallback(const engine::Callback<>& callback) { m_callback = callback; }
    /// A script function, which gets the item id.
    void registerCallback(int handler) { m_callbackScript.reset(handler); }
    void invokeCallback();
    engine::Sprite* getButton() const { return m_button.get(); }
    void setExtraColor(const engine::Color3B& color);

    engine::Size calculateTipsSize() override;
    void onEnter() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    virtual void addButton();
    void addStockTip();
    bool addTipsMessage() override;
    void moveTipsBackgroundAndLabelBy(float dx) override;
    void flipY() override;

private:
    bool m_showsStock;
    std::string m_buttonFrame;
    std::string m_extra;
    engine::Ref<engine::Sprite> m_button;
    engine::Callback<> m_callback;
    engine::ScriptHandler m_callbackScript;
    bool m_isInvoked = false;
};
