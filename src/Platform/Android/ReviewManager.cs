using Tervin.Engine;

namespace Tervin.Platform.Android;

public enum ReviewErrorCode
{
    NoError = 0,
    StoreNotFound = -1,
    InvalidRequest = -2,
    InternalError = -100,
}

/// <summary>Stands in for the store's question for a review. There is no store: it ends at once and shows nothing, unless a test lets it fail.</summary>
public sealed class ReviewManager
{
    static ReviewManager() => App.Ended += static () => RequestError = LaunchError = ReviewErrorCode.NoError;

    public static ReviewErrorCode RequestError { get; set; }

    public static ReviewErrorCode LaunchError { get; set; }

    public ReviewOperation RequestReviewFlow() => new(RequestError);

    /// <param name="review">A request that succeeded.</param>
    public ReviewOperation LaunchReviewFlow(ReviewOperation review) => new(review.Error == ReviewErrorCode.NoError ? LaunchError : ReviewErrorCode.InvalidRequest);
}

/// <summary>Something that the store does in its own time.</summary>
public sealed class ReviewOperation(ReviewErrorCode error)
{
    public bool IsDone => true;

    public ReviewErrorCode Error => error;
}
