#pragma once

#include "Engine/Base/Object.h"
#include "Framework/UI/MList/MiFactory.h"

class MObjectPool;

/// The base of factories that recycle their objects.
class MFactory : public engine::Object, public MiFactory
{
public:
    MFactory();
    ~MFactory() override;

    engine::Object* createObject(engine::Object* data) override;
    /// An object in use from now on, recycled or new.
    virtual engine::Object* popObject(engine::Object* data);
    /// Takes an object back.
    virtual void recoverObject(engine::Object* object, engine::Object* data);
    MObjectPool* getObjectPool() const { return m_pool.get(); }

private:
    engine::Ref<MObjectPool> m_pool;
};
