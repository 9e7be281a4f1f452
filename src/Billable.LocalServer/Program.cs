// Hands over the arguments and exits with the server's own result.
return Billable.LocalServer.Hosting.StandaloneServer.Run(args);
