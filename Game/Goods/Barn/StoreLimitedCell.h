#pragma once

#include "Engine/Base/Signal.h"
#include "Framework/UI/MList/MComplexItemRenderer.h"
#include "Framework/UI/MList/MComplexItemRendererFactory.h"

/// Cell of one limited product; the scripts fill its texts.
class StoreLimitedCell : public MComplexItemRenderer, public engine::has_slots
{
public:
    void onEnter() override;
    void onExit() override;
    /// A text with the item's id.
    void setData(engine::Object* data) override;
    void destoryContentView() override;

    void startDownloadCall();
    void internetImageReady(const char* path, const char* name, const char* group);
    void setIconImage(const char* path);
    void addWaittingIcon();
    void removeWaittingIcon();

private:
    int m_itemId = 0;
    int m_iconId = 0; ///< a crop shows itself as its seed
    engine::Weak<engine::Node> m_iconHolder;
};

/// Makes the cells of the limited-products list.
class StoreLimitedCellFactory : public MComplexItemRendererFactory
{
public:
    static StoreLimitedCellFactory* create();

    engine::Object* createObject(engine::Object* data) override;
};
