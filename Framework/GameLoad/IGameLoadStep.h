#pragma once

namespace Zentik
{
class CError;
class IGameLoadStep;

/// Is told when a load step has finished or failed.
class IGameLoadStepDeleagate
{
public:
    /// The error is null after a success.
    virtual void onStepCompleted(CError* error, IGameLoadStep* step) = 0;

protected:
    ~IGameLoadStepDeleagate() = default;
};

/// One step of loading the game. When its work has ended, it tells its delegate.
class IGameLoadStep
{
public:
    explicit IGameLoadStep(int type) : m_type(type) {}
    virtual ~IGameLoadStep() = default;

    /// Begins the work.
    virtual void execute() = 0;
    virtual int getType() { return m_type; }
    /// Called just before execute().
    virtual void onStartStep(int /*type*/, int /*stepCount*/) {}
    virtual IGameLoadStepDeleagate* getDelegate() { return m_delegate; }
    virtual void setDelegate(IGameLoadStepDeleagate* delegate) { m_delegate = delegate; }

    /// A ready step begins with the next frame.
    void setReady(bool ready) { m_isReady = ready; }
    bool isReady() const { return m_isReady; }

protected:
    IGameLoadStepDeleagate* m_delegate = nullptr;
    int m_type;
    bool m_isReady = false;
};
}
