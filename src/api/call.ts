/** What an endpoint's hook gives first: it sends the call and tells how it ended. */
export type Trigger<Arg, Reply> = (arg: Arg) => PromiseLike<{ data?: Reply; error?: unknown }> & { abort(): void }

/** What an endpoint's hook gives. */
export type Call<Arg, Reply> = readonly [Trigger<Arg, Reply>, ...unknown[]]
