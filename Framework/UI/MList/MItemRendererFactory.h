#pragma once

#include "Framework/UI/MList/MFactory.h"

/// Makes and recycles the item nodes of a list.
class MItemRendererFactory : public MFactory
{
public:
    static MItemRendererFactory* create();
    virtual bool init() { return true; }

    engine::Object* createObject(engine::Object* data) override;
};
